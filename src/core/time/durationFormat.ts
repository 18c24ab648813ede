/** How long a video runs: "01:15" for 75 seconds, with hours when there are any or when asked. */
export function durationFormat(seconds: number | null | undefined, withHours = false) {
  const whole = Math.floor(seconds || 0)
  const [hours, ...rest] = [whole / 3600, (whole / 60) % 60, whole % 60].map(part =>
    String(Math.floor(part)).padStart(2, '0'),
  )
  return (withHours || hours !== '00' ? [hours, ...rest] : rest).join(':')
}
