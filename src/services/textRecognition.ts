import { originOf } from '@/core/hosts'
import { fetchInTime, inTime } from '@/core/load/inTime'
import { settings } from '@/core/settings'

/** The recognised text with its pages and blocks, as the recognition service gives it. */
type RecognisedText = { text: string; pages: unknown[] }

const address = () =>
  `${originOf(settings.textRecognitionHost)}/v1/images:annotate?key=${encodeURIComponent(settings.textRecognitionKey)}`

/** Reads the text of an image, given as Base64; `null` when there is nothing to read or the service refuses. */
async function callGoogleVisionAsync(content: string, _unused?: unknown): Promise<RecognisedText | null> {
  const answer = await fetchInTime(address(), {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    body: JSON.stringify({
      requests: [{ image: { content }, features: [{ type: 'DOCUMENT_TEXT_DETECTION', maxResults: 1 }] }],
    }),
  })
  const { responses } = (await inTime(answer.json())) as { responses?: { fullTextAnnotation?: RecognisedText }[] }
  return responses?.[0]?.fullTextAnnotation ?? null
}

export const GoogleApi = { callGoogleVisionAsync }
