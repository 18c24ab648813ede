/**
 * Where the use of the application is counted: nowhere yet. The analytics service takes events over HTTP only with a
 * secret of its own and an installation id that its native library makes, and a build has neither. A deployment that
 * wants the figures puts that library in here, and gives it `firebaseWebConfig`.
 */
export const analytics = {
  async start(_user: { org_id: string; org_name: string; zeni_id: string }) {},
  async log(_event: string) {},
}
