import type { UserProfileDetailEntity } from '#/models/profile/records';

export const getPersonalDetails = (details: UserProfileDetailEntity) => ({
  bio: details.bio,
  birthdateVisibility: details.birthdateVisibility,
  primaryMobileVisibility: details.primaryMobileVisibility,
  joindateVisibility: details.joindateVisibility,
});

export const getSocialLinks = (details: UserProfileDetailEntity) => ({
  facebookUrl: details.facebookUrl,
  linkdinUrl: details.linkdinUrl,
  twitterUrl: details.twitterUrl,
  instagramUrl: details.instagramUrl,
  presonalWebsite: details.presonalWebsite,
});
