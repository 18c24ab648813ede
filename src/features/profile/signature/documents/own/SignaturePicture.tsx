import { Picture } from '@/kit/media/Picture'

export const SignaturePicture = ({ address, width, height }: { address?: string; width?: number; height: number }) => (
  <Picture
    from={[address ?? '']}
    fit="contain"
    label="Chữ ký"
    style={{ width: width ?? '100%', height, backgroundColor: 'transparent' }}
  />
)
