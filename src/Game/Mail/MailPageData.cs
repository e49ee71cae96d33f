namespace VIDA;

/// <summary>One page of the mailbox. Messages are not paged: theirs has the number 0.</summary>
public class MailPageData
{
    public List<MailData> mails = [];
    public bool hasNext;
    public bool hasPrev;
    public int page;
    public int pageMax;
    public int mailCount;

    public void Deserialize(Json_Mail[]? json) => Add(json, static (mail, sent) => mail.Deserialize(sent));

    public void Deserialize(Json_Message[]? json)
    {
        Add(json, static (mail, sent) => mail.Deserialize(sent));
        mails = [.. mails.OrderBy(static mail => mail.IsReadMail())];
    }

    public void Deserialize(Json_MailOption? option)
    {
        if (option is null) return;
        (hasNext, hasPrev) = (option.hasNext != 0, option.hasPrev != 0);
        (page, pageMax, mailCount) = (option.currentPage, option.totalPage, option.totalCount);
    }

    private void Add<T>(T[]? json, Func<MailData, T, bool> read) where T : class => mails.AddRange(MasterRows.Accepted(json ?? [], read));
}
