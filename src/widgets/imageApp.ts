import type { ImageSourcePropType } from 'react-native'

const picture = (file: ImageSourcePropType) => file

/** The bitmaps of the older screens, at three times the size they are shown in. Each lies beside its source. */
export const imageApp = {
  /** A list that holds nothing. */
  frameNone: picture(require('./pictures/frameNone.png')),
  /** A page that failed. */
  ladyBug: picture(require('./pictures/ladyBug.png')),
  no_permission: picture(require('./pictures/no_permission.png')),
  /** An image without an address. */
  no_Image: picture(require('./pictures/no_Image.png')),
  iconUpdate: picture(require('./pictures/iconUpdate.png')),
  iconWrongAccount: picture(require('./pictures/iconWrongAccount.png')),
  /** Behind the white figures of the quality report. */
  backgroundReport: picture(require('./pictures/backgroundReport.png')),
  anonymousAvatar: picture(require('./pictures/anonymousAvatar.png')),
  /** Behind the white texts of the learning banners. */
  banner_lnd: picture(require('./pictures/banner_lnd.png')),
}
