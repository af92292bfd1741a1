import { Component } from 'react';

interface Props {
  readonly onUpgradeFinished: () => void;
}

/** No build has upgrade steps yet, so every start is ready at once. */
export class UpgradesController extends Component<Props> {
  override componentDidMount() {
    this.props.onUpgradeFinished();
  }

  override render() {
    return null;
  }
}
