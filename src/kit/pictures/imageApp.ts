import type { ImageSourcePropType } from 'react-native'

const picture = (file: ImageSourcePropType) => file

/** The bitmaps of the older screens, at three times the size they are shown in. Each lies beside its source. */
export const imageApp = {
  /** A list that holds nothing. */
  frameNone: picture(require('./frameNone.png')),
  /** A page that failed. */
  ladyBug: picture(require('./ladyBug.png')),
  no_permission: picture(require('./no_permission.png')),
  /** An image without an address. */
  no_Image: picture(require('./no_Image.png')),
  iconUpdate: picture(require('./iconUpdate.png')),
  iconWrongAccount: picture(require('./iconWrongAccount.png')),
  /** Behind the white figures of the quality report. */
  backgroundReport: picture(require('./backgroundReport.png')),
  anonymousAvatar: picture(require('./anonymousAvatar.png')),
  /** Behind the white texts of the learning banners. */
  banner_lnd: picture(require('./banner_lnd.png')),
}
