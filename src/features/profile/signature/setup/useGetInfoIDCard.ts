/*
 * Reads a card in two steps, front and then back, and gathers the finds into one record. The
 * record sits in a ref, so filling it draws nothing; `step` tells which side is expected and
 * carries the message of a failed try. The front has to come first, by its text or its QR code,
 * because the back is read according to the card type held in the record.
 */
import { useRef, useState } from 'react'
import { useGetDataSource } from '../../useGetDataSource'
import { readBack, readFront, readQr } from './cardText'
import { INIT_INFO_ID_CARD } from './identityForm'

const frontStep = { round: 1, title: 'Chụp mặt trước', content: '' }
const backStep = { round: 2, title: 'Chụp mặt sau', content: '' }

export const readingFailed = 'Có lỗi xảy ra. Vui lòng thử lại'

/** Fills an identity record from the two sides of a card. Only `step` is drawn, so every outcome goes through it. */
export function useGetInfoIDCard() {
  const { listPlace } = useGetDataSource()
  const record = useRef(INIT_INFO_ID_CARD)
  const [step, setStep] = useState(frontStep)
  const [isLoading, setIsLoading] = useState(false)
  const isFront = step.round === frontStep.round

  /** Whether the text was that of the expected side. */
  function getConfirmInfo(text = '', image = '', onWrong?: () => void) {
    try {
      const thisYear = new Date().getFullYear()
      const found = isFront ? readFront(text, thisYear) : readBack(text, record.current.type, listPlace, thisYear)
      if (found) {
        // Finds overwrite what the record held, and keys missing from `found` keep their value, so
        // the back adds to the front.
        record.current = { ...record.current, ...found, [isFront ? 'frontImageUrl' : 'backImageUrl']: image }
        if (isFront) setStep(backStep)
      } else {
        setStep({ ...step, content: 'Ảnh chụp không hợp lệ' })
        onWrong?.()
      }
      return !!found
    } catch {
      setStep({ ...step, content: readingFailed })
      return false
    }
  }

  function getInfoByScanCCCD(text: string, frontImageUrl: string) {
    const found = readQr(text)
    // Any other code leaves both the record and the step as they were, with no message.
    if (!found) return
    record.current = { ...record.current, ...found, frontImageUrl }
    setStep(backStep)
  }

  function clearData() {
    record.current = INIT_INFO_ID_CARD
    setStep(frontStep)
  }

  const getDataStoreRef = () => ({ ...record.current })
  return {
    step,
    setStep,
    isFront,
    isLoading,
    setIsLoading,
    getConfirmInfo,
    getInfoByScanCCCD,
    getDataStoreRef,
    clearData,
  }
}
