import { html } from 'hono/html'

/** A plain page in the company's colours. */
export const page = (title: string, body: unknown) => html`<!doctype html>
<html lang="vi">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { font: 16px/1.5 system-ui, sans-serif; color: #101829; background: #f4f6f9; max-width: 27em; margin: 0 auto; padding: 24px 16px; overflow-wrap: anywhere }
  h1 { font-size: 22px }
  a { color: #155eef }
  button, input:not([type=checkbox], [type=radio]) { font: inherit; min-height: 44px; padding: 0 14px; border: 1px solid #d0d5dd; border-radius: 10px; background: #fff }
  button { color: #155eef; font-weight: 600 }
  p:has(> button:last-child) { display: flex; flex-wrap: wrap; align-items: center; justify-content: space-between; gap: 8px }
  .people { list-style: none; padding: 0 }
  .people a { display: flex; flex-direction: column; padding: 12px 16px; margin-bottom: 8px; background: #fff; border-radius: 12px; text-decoration: none }
  .people b { color: #101829; font-weight: 600 }
  .people span { color: #586174; font-size: 14px }
</style>
<h1>${title}</h1>
${body}
</html>`
