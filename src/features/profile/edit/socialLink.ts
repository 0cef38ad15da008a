/** The links that the backend accepts. Host names can't contain hyphens. */
const link =
  /^((ftp|http|https):\/\/)?(www.)?(?!.*(ftp|http|https|www.))[a-zA-Z0-9_]+(\.[a-zA-Z]+)+((\/)[\w#\-.]+)*(\/\w+\?[a-zA-Z0-9_-]+=\w+(&[a-zA-Z0-9_-]+=\w+)*)?\/?$/;

export const isSocialLink = (typedText: string) => typedText === '' || link.test(typedText);
