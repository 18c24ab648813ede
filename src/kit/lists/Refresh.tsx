/** The `refreshControl` of whatever scrolls: `<Refresh refreshing={isRefreshing} onRefresh={reload} />`. */
export { RefreshControl as Refresh } from 'react-native'
