import { Component, type ReactNode } from 'react';

type EntryProps = { of: unknown; draw: () => ReactNode };

/** One entry of a list. If it can't be drawn it is left out, and the others show. */
export class Entry extends Component<EntryProps, { of?: unknown; hasFailed: boolean }> {
  state = { of: undefined, hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  /** Lists use a place again for another entry, and an entry changes. */
  static getDerivedStateFromProps = ({ of }: EntryProps, state: { of?: unknown }) =>
    of === state.of ? null : { of, hasFailed: false };

  render() {
    return this.state.hasFailed ? null : <Drawn draw={this.props.draw} />;
  }
}

const Drawn = ({ draw }: Pick<EntryProps, 'draw'>) => draw();
