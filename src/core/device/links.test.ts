import { openLink } from './links'

test.each([
  ['https://example.com', true],
  ['javascript:alert(1)', false],
  ['data:text/html,x', false],
])('%s opens in a browser: %s', async (address, opens) => {
  const open = jest.spyOn(window, 'open').mockReturnValue(null)
  expect(await openLink(address)).toBe(opens)
  // The second tap of a double tap.
  await openLink(address)
  expect(open).toHaveBeenCalledTimes(opens ? 1 : 0)
  open.mockRestore()
})
