/*
 * Runs a letterbox that shows all mails in one list, and the node that takes them. MailList builds
 * a row per mail, filters the rows by read state, and puts the selection and its expected reward
 * into GlobalVars before the graph goes on. FlowNode_ReadMail then picks the mails anew and sends
 * the request. Both choose through MailRoom, which counts artifacts as mails are accepted, so what
 * is shown and what is asked for follow the same rule.
 */
namespace VIDA;

/// <summary>Counts the room for gear while mails are taken one after the other. The last place of the box stays free.</summary>
internal sealed class MailRoom
{
    /// <summary>
    /// Counted once at creation and then raised by Take, so every pass over the mails needs a new
    /// MailRoom.
    /// </summary>
    private int artifacts = GameManager.Instance.Player.Artifacts.Count;

    /// <summary>False, and nothing is counted, if the mail does not fit.</summary>
    public bool Take(MailData mail)
    {
        int more = mail.gifts.Where(static gift => gift.CheckGiftTypeIncluded(GiftTypes.Artifact)).Sum(static gift => gift.num);
        // With a cap of 100 and 95 artifacts held, a mail with 4 fits and one with 5 does not.
        // Mails without artifacts fit even in a full box, and a refused mail does not stop smaller
        // ones after it.
        if (more > 0 && artifacts + more >= GameManager.Instance.MasterParam.FixParam.ArtifactBoxCap) return false;
        artifacts += more;
        return true;
    }

    /// <summary>From the newest on.</summary>
    public static MailData[] Unread() => [.. Enumerable.Reverse(GameManager.Instance.Player.Mails).Where(static mail => mail.read < 1)];
}

/// <summary>A letterbox without pages, over all mails that came with the sign-in.</summary>
[Pin(1, "Refresh", PinTypes.Input)]
public class MailList : Screen
{
    /// <summary>The second is for mails without a deadline.</summary>
    public ListItemEvents? ItemTemplate, ItemForeverTemplate;
    public Toggle? ToggleRead, ToggleUnRead;
    public Button? ButtonReadAll;
    public ScrollView? ScrollView;
    /// <summary>
    /// Limits the sum shown for taking all. FlowNode_ReadMail limits the request by its own
    /// MostAtOnce, so the two must be equal for the sum to match.
    /// </summary>
    public int MaxReadCount = 10;

    private readonly List<(GameObject Row, bool IsRead)> mItems = [];

    /// <summary>What some mails bring together. Of an item, what is more than anybody can hold stands by itself.</summary>
    public static RewardData GiftDataToRewardData(IEnumerable<GiftData> gifts)
    {
        var (reward, hub) = (new RewardData(), GameManager.Instance);
        // Amounts are added up per item before the cap is applied, and the items keep the order in
        // which they first appear.
        OrderedDictionary<ItemParam, int> items = [];
        foreach (var gift in gifts)
        {
            // Comes before the test of the name, so that a gift of currency without an iname still
            // counts.
            reward.AddCurrencies(gift);
            if (string.IsNullOrEmpty(gift.iname)) continue;
            if (gift.CheckGiftTypeIncluded(GiftTypes.Artifact)) reward.AddReward(hub.MasterParam.GetArtifactParam(gift.iname, false), gift.num);
            else if (hub.MasterParam.GetItemParam(gift.iname, false) is { } item) items[item] = items.GetValueOrDefault(item) + gift.num;
        }
        foreach (var (item, num) in items)
        {
            reward.AppendItem(item.iname, Math.Min(num, item.cap));
            if (num <= item.cap) continue;
            // With a cap of 99, a total of 120 gives one line of 99 and one of 21. The second line
            // gets the cap as its amount before, since the first has already filled the stock.
            reward.AppendItem(item.iname, num - item.cap);
            reward.ItemsBeforeAmount[^1] = item.cap;
        }
        return reward;
    }

    public override void Activated(int pinID) => UpdateItems();

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(ItemTemplate, false);
        GameUtility.SetGameObjectActive(ItemForeverTemplate, false);
        ToggleRead.OrNull()?.Changed.Add(on => OnShow(on, read: true));
        ToggleUnRead.OrNull()?.Changed.Add(on => OnShow(on, read: false));
        ButtonReadAll.OrNull()?.Clicked.Add(OnAllReadAccept);
    }

    protected override void Start() => UpdateItems();

    private void UpdateItems()
    {
        if (!ItemTemplate) return;
        mItems.ForEach(static item => Objects.Destroy(item.Row));
        mItems.Clear();
        foreach (var mail in Enumerable.Reverse(GameManager.Instance.Player.Mails))
        {
            // The template for mails without a deadline is optional; without it they use the
            // common one.
            var row = Objects.Copy((mail.IsPeriod ? null : ItemForeverTemplate.OrNull()) ?? ItemTemplate!, Transform);
            DataSource.Bind(row.GameObject, mail);
            row.Get<MailIcon>()?.Show(mail);
            row.OnSelect = _ => OnSelect(mail);
            // The read state is noted when the row is built, so a mail read later changes sides
            // only after UpdateItems.
            mItems.Add((row.GameObject, mail.read >= 1));
        }
        OnShow(true, read: ToggleRead.OrNull() is { IsOn: true });
    }

    private void OnShow(bool on, bool read)
    {
        // Both toggles report here, and the one being switched off must not filter the rows.
        if (!on) return;
        mItems.ForEach(item => item.Row.SetActive(item.IsRead == read));
        ScrollView.OrNull()?.VerticalPosition = 1;
        // The button needs the unread view and at least one unread mail.
        GameUtility.SetGameObjectActive(ButtonReadAll, !read && mItems.Exists(static item => !item.IsRead));
    }

    private void OnSelect(MailData mail)
    {
        // These values are set before Selected is called, because the flow it starts may read
        // them.
        GlobalVars.SelectedMailUniqueID.Set(mail.mid);
        GlobalVars.SelectedMailPeriod.Set(mail.period);
        GlobalVars.LastReward.Set(GiftDataToRewardData(mail.gifts));
        (this.InParents<FlowNode_OnMailSelect>() ?? Objects.First<FlowNode_OnMailSelect>())?.Selected();
    }

    /// <summary>Only sums up what the graph will show; the request is <see cref="FlowNode_ReadMail"/>'s.</summary>
    private void OnAllReadAccept() =>
        GlobalVars.LastReward.Set(GiftDataToRewardData(MailRoom.Unread().Where(new MailRoom().Take).Take(MaxReadCount).SelectMany(static mail => mail.gifts)));
}

/// <summary>Takes one mail of that letterbox, or as many as fit.</summary>
[NodeType("Mail/ReadMail", DefaultNodeColor)]
[Pin(ReadOne, "一件既読", PinTypes.Input)]
[Pin(ReadAll, "全件既読", PinTypes.Input)]
[Pin(Received, "一件受け取り完了", PinTypes.Output)]
[Pin(NothingUnread, "全件受け取り完了", PinTypes.Output)]
[Pin(SomeLeft, "いくつか受け取れなかった", PinTypes.Output)]
[Pin(NothingFits, "何も受け取れなかった", PinTypes.Output)]
public class FlowNode_ReadMail : RequestNode<FlowNode_ReadMail2.Json_MailRead>
{
    private const int ReadOne = 10, ReadAll = 11, Received = 20, NothingUnread = 21, SomeLeft = 22, NothingFits = 23, MostAtOnce = 10;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (ReadOne or ReadAll) || Enabled) return;
        // A single mail is looked for among the unread ones, so a chosen mail that was already
        // read yields nothing.
        var asked = Array.FindAll(MailRoom.Unread(), mail => pinID == ReadAll || mail.mid == GlobalVars.SelectedMailUniqueID.Get());
        MailData[] taken = [.. asked.Where(new MailRoom().Take).Take(MostAtOnce)];
        // Offline reports success without a change. When nothing can be taken, only a request for
        // all with no unread mail counts as NothingUnread; the rest is NothingFits.
        if (IsOffline) Finish(pinID == ReadOne ? Received : NothingUnread);
        else if (taken is []) Finish(pinID == ReadAll && asked is [] ? NothingUnread : NothingFits);
        else
        {
            // With 12 unread mails that all fit, 10 are sent and Received follows; with 6 of which
            // 4 fit, it is SomeLeft. The period of the first mail is sent for the whole batch.
            Send(() => new ReqMailRead(Array.ConvertAll(taken, static mail => mail.mid), taken[0].period, 0, ResponseCallback),
                taken.Length == MostAtOnce || taken.Length == asked.Length ? Received : SomeLeft);
        }
    }

    protected override void Take(FlowNode_ReadMail2.Json_MailRead answer)
    {
        Hub.Deserialize(answer.player);
        Hub.Deserialize(answer.items);
        Hub.Deserialize(answer.units);
        if (answer.artifacts is not null) Player.Deserialize(answer.artifacts, true);
        // Copies the server's read time to the local mails, by which Unread leaves them out next
        // time. Mails that are not held here are skipped.
        foreach (var done in answer.processed ?? []) Player.Mails.Find(mail => mail.mid == done.mid)?.read = done.read;
    }

    protected override Action On(Network.EErrCode code) => code is Network.EErrCode.NoMail or Network.EErrCode.MailReadable ? OnBack : OnRetry;
}
