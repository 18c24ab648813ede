import { info } from './device/info'
import { identityOrigin } from './hosts'
import { settings } from './settings'

/** What this build of the application is and where its services are. */
const AppConfig = {
  get timezone() {
    return info.timeZone || 'Asia/Ho_Chi_Minh'
  },
  get deviceid() {
    return info.deviceId
  },
  device_name: info.deviceName,
  version: info.version,
  authority: settings.authority,
  apiHost: settings.apiHost,
  apiHostNexo: settings.apiHostNexo,
  clientid: settings.clientId,
  secret: settings.clientSecret,
  scopes: [
    'offline_access',
    'openid',
    'profile',
    'kym_api.read_users',
    'email',
    'org',
    'userinfo',
    'hr_api',
    'im_api',
    'ef_api',
    'ta_api',
    'bms_api',
    'bpm_api',
  ],
  id_GA: settings.analyticsId,
  /** The organisations of the voting features. */
  voteFeaturesOrgs: [200000000005, 200000007016, 1],
  /** The organisations of the goods-service tickets. */
  Orgs_SCM: [200000005572, 1],
  idApple: settings.appleStoreId,
  idGooglePlay: info.applicationId,
  issuer: identityOrigin(),
}
export default AppConfig

/** The cloud project's web configuration. On phones the analytics library reads the services files instead. */
export const firebaseWebConfig = settings.firebase
