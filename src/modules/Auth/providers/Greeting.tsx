import { ApiImage } from '@/shared/components';
import { Illustration } from '../forms/pictures';
import { Sentence } from '../forms/Sentence';
import { Auth } from '../texts';
import type { ProviderSignInInfo } from './providerLogin';

interface Props {
  readonly info?: ProviderSignInInfo;
  readonly size: number;
  /** Stands in for a missing picture. */
  readonly glyph: string;
}

/** The picture and the name of who is signing in, as far as they are known. */
export function Greeting({ info, size, glyph }: Props) {
  return (
    <>
      {info?.image ? (
        <ApiImage
          source={{ uri: info.image }}
          token={info.account?.token}
          token_type={info.provider}
          style={{ alignSelf: 'center', width: size, height: size, borderRadius: size / 2 }}
        />
      ) : (
        <Illustration glyph={glyph} size={size} />
      )}
      {info?.name ? (
        <Sentence headerSmall text={Auth.text('provider_welcome_welcome_label')} values={[info.name]} />
      ) : null}
    </>
  );
}
