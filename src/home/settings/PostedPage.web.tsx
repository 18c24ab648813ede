/*
 * Posts the fields through a hidden form into an iframe: the form's target and the iframe's name
 * must stay equal.
 */
import { useEffect, useRef } from 'react'
import type { PostedPageProps } from './PostedPage'

export function PostedPage({ address, fields }: PostedPageProps) {
  const form = useRef<HTMLFormElement>(null)
  // Runs after mount, when form and iframe both exist. Fields that change later aren't posted
  // again.
  useEffect(() => form.current?.submit(), [])
  return (
    <>
      <form ref={form} method="post" action={address} target="postedPage" hidden>
        {Object.entries(fields).map(([name, value]) => (
          <input key={name} type="hidden" name={name} value={value} />
        ))}
      </form>
      <iframe name="postedPage" title="Trang web" style={{ flex: 1, border: 0 }} />
    </>
  )
}
