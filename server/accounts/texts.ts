/*
 * Holds the wording of the account mails and of the pages behind their links, each in seven
 * languages. Code picks a text by key and then by language, as in texts.save[language]. The
 * arguments of translated go by position: English, German, Spanish, French, Korean, Russian and
 * simplified Chinese, so a new text must keep that order.
 */
import { translated } from '../frame/languages';

/**
 * The first three keys are the purposes of a link, as mailLink looks its subject up by purpose;
 * renaming one breaks that lookup. The password text also heads the page with the form. The
 * openLink text promises a day, which is the lifetime that mailLink gives a link, so the two must
 * change together.
 */
export const texts = {
  activate: translated("Activate your account", "Aktivieren Sie Ihr Konto", "Active su cuenta", "Activez votre compte", "계정 활성화", "Активируйте учётную запись", "激活您的账户"),
  confirm: translated("Confirm your new email address", "Bestätigen Sie Ihre neue E-Mail-Adresse", "Confirme su nuevo correo", "Confirmez votre nouvelle adresse e-mail", "새 이메일 주소 확인", "Подтвердите новый адрес почты", "确认您的新电子邮件地址"),
  password: translated("Set your password", "Legen Sie Ihr Passwort fest", "Establezca su contraseña", "Définissez votre mot de passe", "비밀번호 설정", "Задайте пароль", "设置您的密码"),
  openLink: translated("Open this link within a day. If you did not ask for it, ignore this mail.", "Öffnen Sie diesen Link innerhalb eines Tages. Wenn Sie ihn nicht angefordert haben, ignorieren Sie diese E-Mail.", "Abra este enlace en el plazo de un día. Si no lo ha solicitado, ignore este correo.", "Ouvrez ce lien dans les 24 heures. Si vous ne l'avez pas demandé, ignorez cet e-mail.", "하루 안에 이 링크를 열어 주세요. 요청하지 않으셨다면 이 메일을 무시하세요.", "Откройте ссылку в течение суток. Если вы её не запрашивали, не обращайте внимания на это письмо.", "请在一天内打开此链接。如果不是您本人申请的，请忽略此邮件。"),
  activated: translated("Your account is activated", "Ihr Konto ist aktiviert", "Su cuenta está activada", "Votre compte est activé", "계정이 활성화되었습니다", "Учётная запись активирована", "您的账户已激活"),
  confirmed: translated("Your email address is changed", "Ihre E-Mail-Adresse ist geändert", "Su correo se ha cambiado", "Votre adresse e-mail a été modifiée", "이메일 주소가 변경되었습니다", "Адрес почты изменён", "您的电子邮件地址已更改"),
  passwordSet: translated("Your password is set", "Ihr Passwort ist festgelegt", "Su contraseña se ha guardado", "Votre mot de passe est enregistré", "비밀번호가 설정되었습니다", "Пароль сохранён", "您的密码已设置"),
  backToApp: translated("You can go back to the app now.", "Sie können jetzt zur App zurückkehren.", "Ya puede volver a la aplicación.", "Vous pouvez retourner dans l'application.", "이제 앱으로 돌아가셔도 됩니다.", "Теперь можно вернуться в приложение.", "现在可以返回应用了。"),
  newPassword: translated("New password", "Neues Passwort", "Nueva contraseña", "Nouveau mot de passe", "새 비밀번호", "Новый пароль", "新密码"),
  save: translated("Save", "Speichern", "Guardar", "Enregistrer", "저장", "Сохранить", "保存"),
};
