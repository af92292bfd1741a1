import { useCallback, useContext, useEffect, useRef, useState } from 'react';
import { Keyboard, type View } from 'react-native';
import { InLayerContext } from '../layers/ModalLayer';

/**
 * How much of a view the on-screen keyboard covers. `KeyboardAvoidingView` knows its place only within its parent,
 * and so makes too little room below a header.
 */
export function useKeyboardOverlap() {
  const ref = useRef<View>(null);
  const [overlap, setOverlap] = useState(0);
  const isInLayer = useContext(InLayerContext);

  const onLayout = useCallback(() => {
    const keyboard = Keyboard.isVisible() ? Keyboard.metrics() : undefined;
    if (!keyboard || isInLayer) return setOverlap(0);
    ref.current?.measure((_x, _y, _width, height, _pageX, pageY) =>
      setOverlap(Math.max(0, pageY + height - keyboard.screenY)),
    );
  }, [isInLayer]);

  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', onLayout);
    const hidden = Keyboard.addListener('keyboardDidHide', onLayout);
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, [onLayout]);
  return { ref, onLayout, overlap };
}
