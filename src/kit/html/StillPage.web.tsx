import type { StillPageProps } from './StillPage'

export const StillPage = ({ page, label, onLoad }: StillPageProps) => (
  <iframe
    title={label}
    srcDoc={page.replace('<head>', '<head><base target="_blank">')}
    sandbox="allow-popups allow-popups-to-escape-sandbox"
    onLoad={onLoad}
    style={{ flex: 1, border: 0 }}
  />
)
