namespace VIDA;

/// <summary>Counts the room while mails are taken one after the other. The last place for gear stays free.</summary>
internal sealed class MailRoom
{
    private readonly FlowNode_ReadMail2.HaveCheckScope others = new();
    private int artifacts = GameManager.Instance.Player.Artifacts.Count;

    /// <summary>From the newest on. What needs a choice or a welcome is left to the letterbox with pages.</summary>
    public static IEnumerable<MailData> Listed => Enumerable.Reverse(GameManager.Instance.Player.Mails).Where(static mail => !mail.Contains(GiftTypes.IgnoreReceiveAll));

    public static MailData[] Unread => [.. Listed.Where(static mail => mail.read < 1)];

    /// <summary>False, and nothing is counted, if the mail does not fit.</summary>
    public bool Take(MailData mail)
    {
        int more = mail.gifts.Where(static gift => gift.CheckGiftTypeIncluded(GiftTypes.Artifact)).Sum(static gift => gift.num);
        if ((more > 0 && artifacts + more >= GameManager.Instance.MasterParam.FixParam.ArtifactBoxCap) || !others.TryAdd(mail)) return false;
        artifacts += more;
        return true;
    }
}

/// <summary>A letterbox without pages, over all mails, whether they have a date or not.</summary>
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input)]
public class MailList : Screen
{
    public const int PIN_REFRESH = 1;

    public MailListItem? ItemTemplate;
    public Toggle? ToggleRead, ToggleUnRead;
    public Button? ButtonReadAll;
    public ScrollView? ScrollView;
    public GameObject? NoMail;

    /// <summary>Says that some wait in the other letterbox.</summary>
    public GameObject? Others;

    public override void Activated(int pinID) => UpdateItems();

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(ItemTemplate, false);
        ToggleRead.OrNull()?.Changed.Add(OnShow);
        ToggleUnRead.OrNull()?.Changed.Add(OnShow);
    }

    private void OnShow(bool on)
    {
        if (!on) return;
        UpdateItems();
        ScrollView.OrNull()?.VerticalPosition = 1;
    }

    private void UpdateItems()
    {
        bool read = ToggleRead.OrNull() is { IsOn: true };
        MailData[] shown = read ? [.. MailRoom.Listed.Where(static mail => mail.read >= 1)] : MailRoom.Unread;
        ItemTemplate.Repeat(shown, (row, mail) =>
        {
            row.Get<MailIcon>()?.Show(mail);
            row.Set(mail);
            row.button.OrNull()?.Get<ListItemEvents>()?.OnSelect = _ => OnSelect(mail);
        });
        GameUtility.SetGameObjectActive(ButtonReadAll, !read && shown.Length > 0);
        bool others = !read && GameManager.Instance.Player.Mails.Exists(static mail => mail.read < 1 && mail.Contains(GiftTypes.IgnoreReceiveAll));
        GameUtility.SetGameObjectActive(NoMail, shown.Length == 0 && !others);
        GameUtility.SetGameObjectActive(Others, others);
    }

    private void OnSelect(MailData mail)
    {
        GlobalVars.SelectedMailUniqueID.Set(mail.mid);
        GlobalVars.SelectedMailPeriod.Set(mail.period);
        (this.InParents<FlowNode_OnMailSelect>() ?? Objects.First<FlowNode_OnMailSelect>())?.Selected();
    }
}

/// <summary>Fetches what that letterbox shows.</summary>
[NodeType("Mail/ReqAllMail", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input), Pin(1, "Success", PinTypes.Output)]
public class FlowNode_ReqAllMail : RequestNode<Json_MailPage>
{
    /// <summary>The number under which the server gives all mails at once.</summary>
    public const int Everything = 0;

    protected override WebAPI Ask() => new ReqMail(Everything, false, false, ResponseCallback);

    protected override void Take(Json_MailPage body)
    {
        Player.Deserialize(body.mails.list);
        GlobalVars.ConceptCardNum.Set(body.mails.concept_count);
    }
}

/// <summary>Takes one mail of that letterbox, or as many as fit; or those in which a reward has just come.</summary>
[NodeType("Mail/ReadMail", DefaultNodeColor)]
[Pin(ReadOne, "一件既読", PinTypes.Input)]
[Pin(ReadAll, "全件既読", PinTypes.Input)]
[Pin(ReadReward, "What has just come", PinTypes.Input)]
[Pin(Received, "一件受け取り完了", PinTypes.Output)]
[Pin(NothingUnread, "全件受け取り完了", PinTypes.Output)]
[Pin(SomeLeft, "いくつか受け取れなかった", PinTypes.Output)]
[Pin(NothingFits, "何も受け取れなかった", PinTypes.Output)]
public class FlowNode_ReadMail : RequestNode<FlowNode_ReadMail2.Json_MailRead>
{
    public const int ReadOne = 10, ReadAll = 11, ReadReward = 12, Received = 20, NothingUnread = 21, SomeLeft = 22, NothingFits = 23;
    private const int MostAtOnce = 10;

    /// <summary>The text of the mails in which the reward comes.</summary>
    public string Reward = "";

    public override void OnActivate(int pinID)
    {
        if (pinID is not (ReadOne or ReadAll or ReadReward) || Enabled) return;
        var asked = Array.FindAll(MailRoom.Unread, mail => pinID switch
        {
            ReadAll => true,
            ReadReward => mail.msg == Reward,
            _ => mail.mid == GlobalVars.SelectedMailUniqueID.Get(),
        });
        int most = pinID == ReadReward ? int.MaxValue : MostAtOnce;
        MailData[] taken = [.. asked.Where(new MailRoom().Take).Take(most)];
        if (IsOffline) Finish(pinID == ReadOne ? Received : NothingUnread);
        else if (taken is []) Finish(pinID != ReadOne && asked is [] ? NothingUnread : NothingFits);
        else
        {
            Send(() => new ReqMailRead(Array.ConvertAll(taken, static mail => mail.mid), taken[0].period, FlowNode_ReqAllMail.Everything, ResponseCallback),
                taken.Length == most || taken.Length == asked.Length ? Received : SomeLeft);
        }
    }

    protected override void Take(FlowNode_ReadMail2.Json_MailRead answer)
    {
        FlowNode_ReadMail2.TakeMails(answer);
        Player.Deserialize(answer.mails.list);
        if (GlobalVars.LastReward.Get() is { } reward) Player.OnGoldChange(reward.Gold);
    }
}
