import { StateView } from '../states/StateView'
import { WebFrame, type WebFrameProps } from './WebFrame'

/**
 * A web page within the application: `<WebPage address={link} />`. Links from elsewhere may name a script or a file
 * of the phone, so only http and https open.
 */
export const WebPage = (props: WebFrameProps) =>
  /^https?:\/\//i.test(props.address) ? (
    <WebFrame {...props} />
  ) : (
    <StateView title="Không mở được trang này" text="Đường dẫn không đúng." icon="link_broken_01" />
  )
