namespace VIDA;

/// <summary>A row of the mailbox.</summary>
public class MailListItem : Component
{
    /// <summary>The mark of a deadline.</summary>
    public GameObject? limit;

    /// <summary>Collects a mail's gifts.</summary>
    public GameObject? button;
    public Label? timeText;

    /// <summary>What came with a parcel. A letter is read in a window of its own.</summary>
    public Label? Words;
    public GameObject? MessageOpenButton, MessageDeleteButton;

    /// <summary>Lies over a message that is dealt with.</summary>
    public GameObject? BlackOverlay;

    public void Set(MailData mail)
    {
        bool read = mail.IsReadMail();
        GameUtility.SetGameObjectActive(limit, !read && (mail.isMessage ? mail.expired_at != 0 : mail.IsPeriod));
        GameUtility.SetGameObjectActive(button, !read && !mail.isMessage);
        GameUtility.SetText(button.OrNull()?.InChildren<Label>(inactive: true), LocalizedText.Get(mail.Contains(GiftTypes.SelectSummonTickets) ? "sys.KILN_CHOOSE" : "sys.MAILBOX_RECEIVE"));
        GameUtility.SetGameObjectActive(MessageOpenButton, mail.isMessage);
        GameUtility.SetGameObjectActive(MessageDeleteButton, false);
        GameUtility.SetGameObjectActive(Words, !mail.isMessage);
        GameUtility.SetGameObjectActive(BlackOverlay, read && mail.isMessage);
        if (mail.isMessage) GameUtility.SetText(timeText, "");
        else SetTime(read ? mail.read : mail.post_at);
    }

    public void SetTime(long unixtime)
    {
        var time = GameUtility.UnixtimeToLocalTime(unixtime);
        GameUtility.SetText(timeText, (TimeManager.ServerTime - time) switch
        {
            { TotalMinutes: < 1 } age => LocalizedText.Get("sys.MAILBOX_RECEIVE_TIME_SECONDS", Math.Max(age.Seconds, 0)),
            { TotalHours: < 1 } age => LocalizedText.Get("sys.MAILBOX_RECEIVE_TIME_MINUTES", age.Minutes),
            { TotalDays: < 1 } age => LocalizedText.Get("sys.MAILBOX_RECEIVE_TIME_HOURS", age.Hours),
            _ => Written.Moment(time),
        });
    }
}

public static class MailerUtility
{
    /// <summary>Opens the device's own mail program.</summary>
    public static void Launch(string mailto, string subject, string body) => Hostprobe.App.LaunchMailer(mailto, subject, body);
}
