/** What every provider has as the user's picture: a head and shoulders, as a PNG in base64. */
export const samplePicture =
  'iVBORw0KGgoAAAANSUhEUgAAAMgAAADIAQMAAACXljzdAAAABlBMVEXom0r/9OaKLtlhAAABWElEQVR42u3VzY3DIBCG4VgcfKSE' +
  'lEJpdmmU4hI45oA8m7WQ1/y8liFZRZGY6yNL32CYud169erVKy8lFmSSlT4R+Eg/xRXFPMUXRX6rBMMmc0HGTRYIUI5w3+QB0crh' +
  'pk1WCl2KPQSZi6cmxZMbgywVooM4aLTUKosJ4itkCrJWiAgdXIMMu8wfErWL7VIhn/9z772JTW+h5c21vG2eFC1zh6cYTz6elicT' +
  'lqcyT3Ke/rwxeMvwZjrZZrwBeWvypj3Zzr3aSsPv2a7IAr+nfEXDY7BVdxTfAr8sfsE8KRq25rjLAsMl78js4mHwZUf3FyCNoA5i' +
  'IVoaTh/EQeg0tjmIh9BpbDkWtRM3pCKx0E7ckI7EQTtxQywmEg+Nxq2KUKsoQyLzBVGJWDic4/Gw6ETcBbkn8rggJhF/QaZE1pdE' +
  'hH5DgwyZzC+IysT+i4yZLF8gOhP3tfIDiqMzDXexEnsAAAAASUVORK5CYII=';
