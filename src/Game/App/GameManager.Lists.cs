namespace VIDA;

// Small lists from the server that no feature keeps for itself.
public partial class GameManager
{
    private readonly HotDealManageData mHotDealManageData = new();
    private readonly List<AchievementParam> mAchievement = [];
    private List<ChatChannelMasterParam> mChatChannelMasters = [];

    public HotDealManageData HotDealManageData => mHotDealManageData;
    public AchievementParam[] Achievement => [.. mAchievement];

    /// <summary>When the last of the shops that are open for a time closes.</summary>
    public long LimitedShopEndAt { get; set; }
    public JSON_ShopListArray.Shops[]? LimitedShopList { get; set; }
    public bool IsLimitedShopOpen { get; set; }

    public void Deserialize(Json_HotDealInfo[]? json, bool is_refresh = false) => mHotDealManageData.Deserialize(json, is_refresh);

    /// <summary>The games service of the platform keeps the achievements themselves.</summary>
    public bool Deserialize(Json_AchievementList? json)
    {
        mAchievement.Clear();
        return true;
    }

    public void Deserialize(Json_GoogleReview json)
    {
        mPlayer.Deserialize(json.player);
        mPlayer.Deserialize(json.items);
        mPlayer.Deserialize(json.units);
        mPlayer.Deserialize(json.mails);
    }

    public bool Deserialize(string language, JSON_ChatChannelMaster? json)
    {
        if (json?.channels == null) return false;
        mChatChannelMasters = Rows(json.channels, (ChatChannelMasterParam channel, Json_ChatChannelMasterParam row) => channel.Deserialize(language, row));
        return true;
    }

    public ChatChannelMasterParam[] GetChatChannelMaster() => [.. mChatChannelMasters];

    public AchievementParam? FindAchievement(int id) => mAchievement.FindLast(achievement => achievement.id == id);

    public TipsParam? FindTips(string? iname) => mMasterParam.Tips?.FirstOrDefault(tip => tip.iname == iname);

    public MailData? FindMail(long mid) => mPlayer.CurrentMails.Find(mail => mail.mid == mid);

    /// <summary>Records about other players: one that can't be read is logged, and the rest still count.</summary>
    private static List<T> Readable<T, TRow>(TRow[]? rows, Action<T, TRow> read) where T : new() => [.. MasterRows.Accepted(rows ?? [], (T record, TRow row) =>
    {
        try
        {
            read(record, row);
            return true;
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return false;
        }
    })];
}
