/*
 * Describes one kind of friend present as read from the master data. Deserialize copies the
 * fields, finds the item and reads the period; the overload with a language then replaces name and
 * description with localised ones. The entry whose id is DEAULT_ID also becomes DefaultParam, the
 * shared fallback that FriendPresentItemIcon shows in place of a missing or expired present.
 */
namespace VIDA;

/// <summary>A present that friends send each other: an item, or gold.</summary>
public partial class FriendPresentItemParam
{
    /// <summary>
    /// Keys for MasterText, built from m_Id by init; empty of use until that has run.
    /// </summary>
    public string localizedNameID;
    public string localizedExprID;
    private string m_Id;
    private string m_Name;
    private string m_Expr;
    private ItemParam? m_Item;
    private int m_Num;
    private int m_Zeny;
    private long m_BeginAt;
    private long m_EndAt;

    public string iname => m_Id;
    public string name => m_Name;
    public string expr => m_Expr;
    public ItemParam? item => m_Item;
    public int num => m_Num;
    public int zeny => m_Zeny;
    public long begin_at => m_BeginAt; // 0: open
    public long end_at => m_EndAt;

    public const string DEAULT_ID = "FP_DEFAULT";
    public static FriendPresentItemParam? DefaultParam { get; private set; }

    public bool IsItem => m_Item != null;
    /// <summary>
    /// Rests on the item alone, not on the amount of gold.
    /// </summary>
    public bool IsZeny => m_Item == null;
    public bool IsDefault => m_Id == DEAULT_ID;
    public bool HasTimeLimit => m_BeginAt >= 1 || m_EndAt > 0;

    public bool Deserialize(string language, JSON_FriendPresentItemParam? json)
    {
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public bool Deserialize(JSON_FriendPresentItemParam? json)
    {
        if (json == null) return false;
        m_Id = json.iname;
        m_Name = json.name;
        m_Expr = json.expr;
        // Looked up once, here, so the game manager and its item data must be ready first;
        // otherwise the item stays null and the present counts as gold.
        m_Item = FindItem(json.item);
        m_Num = json.num;
        m_Zeny = json.zeny;
        // Needs m_Id from above. An unreadable date only keeps the entry from becoming the
        // default; the method still answers true.
        if (ReadPeriod(json) && IsDefault) DefaultParam = this;
        return true;
    }

    public void init()
    {
        localizedNameID = typeof(FriendPresentItemParam).GenerateLocalizedID(m_Id, "NAME");
        localizedExprID = typeof(FriendPresentItemParam).GenerateLocalizedID(m_Id, "EXPR");
    }

    public void localizeFields(string language)
    {
        // The keys must be made anew first, since they depend on the id that Deserialize has just
        // set.
        init();
        m_Name = MasterText.Get(language, localizedNameID);
        m_Expr = MasterText.Get(language, localizedExprID);
    }

    /// <summary>The start counts, the end does not.</summary>
    public bool IsValid(long now) => !HasTimeLimit || (m_BeginAt <= now && now < m_EndAt);

    /// <summary>
    /// In seconds and never negative: an end at 200 gives 50 at 150 and 0 at 250. Without an end it
    /// is 0 too.
    /// </summary>
    public long GetRestTime(long server_time) => Math.Max(m_EndAt - server_time, 0);

    private static ItemParam? FindItem(string iname) =>
        string.IsNullOrEmpty(iname) ? null : GameManager.GetInstanceIfInitialized()?.MasterParam.GetItemParam(iname);

    private bool ReadPeriod(JSON_FriendPresentItemParam json)
    {
        // Stops at the first failure, so an unreadable start leaves the end unread.
        return Read(json.begin_at, ref m_BeginAt) && Read(json.end_at, ref m_EndAt);

        bool Read(string? text, ref long at)
        {
            // No date is no error; the field keeps its value, which is 0 in a new object.
            if (string.IsNullOrEmpty(text)) return true;
            if (!MasterDate.TryParse(text, out var date))
            {
                DebugUtility.LogError($"The friend present {m_Id} has the unreadable date {text}.");
                return false;
            }
            at = TimeManager.FromDateTime(date);
            return true;
        }
    }
}
