import { useState } from 'react'
import type { FormControl } from '@/services/tavro/control'
import type { BpmForm } from '@/services/tavro/form'
import { store } from '@/store'
import { copyOf } from '../engine/controls'
import { FormSession } from '../engine/FormSession'

/** The form that a table's page works on. A table that was handed in without one is a form by itself. */
export function useTableSession(table: FormControl, getSession?: () => FormSession) {
  const alone = () => {
    const form = { sections: [{ id: table.sectionId ?? '', name: '', lines: [[copyOf(table)]] }] } as BpmForm
    return new FormSession({ variant: 'creating', form, colleague: store.getState().app.colleague! })
  }
  return useState(getSession ?? alone)[0]
}
