/**
 * What a deployment gives when it builds the application; README.md lists it.
 * Every name is written out because the bundler puts the values in as text. Plain Node reads this file too.
 */
export const settings = {
  apiHost: process.env.EXPO_PUBLIC_API_HOST ?? '',
  apiHostNexo: process.env.EXPO_PUBLIC_API_HOST_NEXO ?? '',
  authority: process.env.EXPO_PUBLIC_AUTHORITY ?? '',
  clientId: process.env.EXPO_PUBLIC_CLIENT_ID ?? '',
  clientSecret: process.env.EXPO_PUBLIC_CLIENT_SECRET ?? '',
  analyticsId: process.env.EXPO_PUBLIC_ANALYTICS_ID ?? '',
  isProduction: process.env.EXPO_PUBLIC_PRODUCTION === 'true',
  /** The showcase of all pieces, and opening any screen by its name: for development, pictures and measurements. */
  hasGallery: (typeof __DEV__ !== 'undefined' && __DEV__) || process.env.EXPO_PUBLIC_GALLERY === 'true',
  pushProjectId: process.env.EXPO_PUBLIC_PUSH_PROJECT_ID ?? '',
  /** Four letters that begin the request key; the services know the same four. */
  requestKeyPrefix: process.env.EXPO_PUBLIC_REQUEST_KEY_PREFIX ?? '',
  textRecognitionHost: process.env.EXPO_PUBLIC_TEXT_RECOGNITION_HOST || 'vision.googleapis.com',
  textRecognitionKey: process.env.EXPO_PUBLIC_TEXT_RECOGNITION_KEY ?? '',
  /** Online viewers that show documents which a phone can't. They read a document from its address. */
  officeViewerHost: process.env.EXPO_PUBLIC_OFFICE_VIEWER_HOST || 'view.officeapps.live.com',
  documentViewerHost: process.env.EXPO_PUBLIC_DOCUMENT_VIEWER_HOST || 'docs.google.com',
  /** The field of the maintenance form whose answer narrows the options of the dependent fields. */
  ticketParentField: process.env.EXPO_PUBLIC_TICKET_PARENT_FIELD || '647563d54240bf6587898d4a',
  /** The organisations of three client firms: ids, with commas between them. */
  firmOrgs: {
    DWE: process.env.EXPO_PUBLIC_ORGS_DWE ?? '',
    MBR: process.env.EXPO_PUBLIC_ORGS_MBR ?? '',
    LUF: process.env.EXPO_PUBLIC_ORGS_LUF ?? '',
  },
  homePage: process.env.EXPO_PUBLIC_HOME_PAGE ?? '',
  termsPage: process.env.EXPO_PUBLIC_TERMS_PAGE ?? '',
  appleStoreId: process.env.EXPO_PUBLIC_APPLE_STORE_ID ?? '',
  androidPackage: process.env.EXPO_PUBLIC_ANDROID_PACKAGE ?? '',
  firebase: {
    apiKey: process.env.EXPO_PUBLIC_FIREBASE_API_KEY ?? '',
    authDomain: process.env.EXPO_PUBLIC_FIREBASE_AUTH_DOMAIN ?? '',
    projectId: process.env.EXPO_PUBLIC_FIREBASE_PROJECT_ID ?? '',
    storageBucket: process.env.EXPO_PUBLIC_FIREBASE_STORAGE_BUCKET ?? '',
    databaseURL: process.env.EXPO_PUBLIC_FIREBASE_DATABASE_URL ?? '',
    messagingSenderId: process.env.EXPO_PUBLIC_FIREBASE_SENDER_ID ?? '',
    appId: process.env.EXPO_PUBLIC_FIREBASE_APP_ID ?? '',
    clientId: process.env.EXPO_PUBLIC_FIREBASE_CLIENT_ID ?? '',
  },
}
