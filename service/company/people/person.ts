export type SignInMethod = 'password' | 'web';
export type Gender = 'female' | 'male';
export type AccessRole = 'Super Admin' | 'Manager' | 'Employee';

export interface Person {
  readonly id: number;
  readonly firstName: string;
  readonly middleName: string;
  readonly lastName: string;
  readonly fullName: string;
  readonly email: string;
  readonly department: string;
  readonly designation: string;
  readonly managerId?: number;
  readonly role: AccessRole;
  readonly signInMethod: SignInMethod;
  readonly gender: Gender;
  readonly country: string;
  readonly language: string;
  readonly born: Date;
  readonly joined: Date;
  /** The path of the person's photo in the media store, or an empty string. */
  picture: string;
}
