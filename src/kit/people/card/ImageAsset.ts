import { imageApp } from '../../pictures/imageApp'

/** The library's names for the application's bitmaps. */
export const ImageAsset = {
  ladyBug: imageApp.ladyBug,
  homeBackground: imageApp.banner_lnd,
  leafBgCardProfile: require('./pictures/leaves.png'),
  background: imageApp.banner_lnd,
  noEmployeeInfo: imageApp.anonymousAvatar,
  quorvane: require('./pictures/quorvane.png'),
  emptyBox: imageApp.frameNone,
  searchFolder: imageApp.no_Image,
  noFilesFound: imageApp.frameNone,
  loginCover: imageApp.banner_lnd,
  layerOneBg: imageApp.backgroundReport,
  layerTwoBg: imageApp.backgroundReport,
  layerThreeBg: imageApp.backgroundReport,
  bgIsolation: imageApp.no_permission,
}
