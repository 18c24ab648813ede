/** Declares these tests once for each zone that the device may be in. All other tests run in Vietnam's. */
export function inTimeZones(zones: string[], declare: () => void) {
  const home = process.env.TZ!
  describe.each(zones)('on a device in %s', zone => {
    beforeEach(() => {
      setTimeZone(zone)
      expect(new Date(0).toLocaleString('en')).toBe(new Date(0).toLocaleString('en', { timeZone: zone }))
    })
    afterEach(() => setTimeZone(home))
    declare()
  })
}
