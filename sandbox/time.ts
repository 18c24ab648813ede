/** Vietnam keeps UTC+7 all year, and the company lives there wherever the sandbox runs. */
const zone = '+07:00'
const day = 24 * 3_600_000

/** "2031-04-01", that many days before today; negative for days to come. */
export const dateAgo = (days: number) => new Date(Date.now() + 7 * 3_600_000 - days * day).toISOString().slice(0, 10)

/** A time of day that many days ago, as the services write times (UTC). */
export const daysAgo = (days: number, time = '08:30') => new Date(`${dateAgo(days)}T${time}:00${zone}`).toISOString()

export const inDays = (days: number, time?: string) => daysAgo(-days, time)

export const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString()

export const now = () => minutesAgo(0)
