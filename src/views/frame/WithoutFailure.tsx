import { Component, type ReactNode } from 'react';

interface WithoutFailureProps {
  readonly children: ReactNode;
  readonly instead: ReactNode;
}

/** Draws something else where a view fails, rather than nothing at all in the whole app. */
export class WithoutFailure extends Component<
  WithoutFailureProps,
  { readonly hasFailed: boolean }
> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    return this.state.hasFailed ? this.props.instead : this.props.children;
  }
}
