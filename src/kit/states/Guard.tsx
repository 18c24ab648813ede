import { Component, type ReactNode } from 'react'

export const crashTitle = 'Có lỗi xảy ra, vui lòng thử lại'

type Props = { children: ReactNode; fallback: (failure: unknown, reset: () => void) => ReactNode }

/** Catches what goes wrong while drawing, and begins again on `reset`. */
export class Guard extends Component<Props, { failure?: { caught: unknown } }> {
  state: { failure?: { caught: unknown } } = {}

  static getDerivedStateFromError(caught: unknown) {
    return { failure: { caught } }
  }

  render() {
    const { failure } = this.state
    return failure
      ? this.props.fallback(failure.caught, () => this.setState({ failure: undefined }))
      : this.props.children
  }
}
