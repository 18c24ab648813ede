export const VideoStill = ({ uri }: { uri: string }) => (
  <video
    src={uri}
    muted
    preload="metadata"
    aria-hidden
    style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
  />
)
