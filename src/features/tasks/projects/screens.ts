/*
 * Maps project routes to functions that import their screens, so a screen's module loads when its
 * function is called. `satisfies` checks the map but keeps its exact keys.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  ProjectListScreen: () => import('./ProjectListScreen'),
  CreateProjectScreen: () => import('./CreateProjectScreen'),
  ManageMemberScreen: () => import('./ManageMemberScreen'),
  MemberListScreen: () => import('./MemberListScreen'),
  StaffListScreen: () => import('./StaffListScreen'),
  AddMemberScreen: () => import('./AddMemberScreen'),
  TaskReportScreen: () => import('./report/TaskReportScreen'),
} satisfies Screens
