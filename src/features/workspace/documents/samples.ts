import type { Samples } from '../../../navigation/routes'

const file = { id: 'd28', name: 'Logo An Phú.png', type: 2, ext: '.png', parentId: 'd26' } as const

export const samples: Samples = {
  DocumentLibrary: { as: 'Dũng' },
  ModalScreenDocument: { as: 'Dũng', params: { typeModal: 1, parentId: 'main' } },
  ModalMoveFile: { as: 'Dũng', params: { listMove: [file], originRoute: 'd26' } },
}
