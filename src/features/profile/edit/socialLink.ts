/** What the service takes for a link: a host without hyphens, and a path of plain words. */
const link =
  /^((ftp|http|https):\/\/)?(www.)?(?!.*(ftp|http|https|www.))[a-zA-Z0-9_]+(\.[a-zA-Z]+)+((\/)[\w#\-.]+)*(\/\w+\?[a-zA-Z0-9_-]+=\w+(&[a-zA-Z0-9_-]+=\w+)*)?\/?$/;

/** An empty field is fine. */
export const isSocialLink = (typed: string) => typed === '' || link.test(typed);
