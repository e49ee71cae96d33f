/*
 * Keeps the list of bond badges as JSON in the player prefs, with a copy in memory that is filled
 * on the first read and replaced after a successful write. An entry is found by its group and
 * IsTop: the top entry dates the last visit, the others stand for single groups. Setting or
 * removing an entry stores the whole list anew. The checks read the same list, and two of them
 * also change it.
 */
namespace VIDA;

/// <summary>The badges of the bond screens, which the device remembers.</summary>
public static partial class BondBadgeManager
{
    private static List<BondBadgeData>? mBondBadgeDatas;

    /// <summary>None when the stored text cannot be read; it counts as empty from then on.</summary>
    public static List<BondBadgeData>? GetBondBadgeInfo()
    {
        if (mBondBadgeDatas != null) return mBondBadgeDatas;
        mBondBadgeDatas = [];
        var text = PlayerPrefsUtility.GetString(PlayerPrefsUtility.PREFS_KEY_BOND_GROUP_BADGE)!;
        if (text.Length == 0) return mBondBadgeDatas;
        try
        {
            return mBondBadgeDatas = RecordJson.Read<BondBadgeDataList>(text).list ?? mBondBadgeDatas;
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return null;
        }
    }

    public static bool SetBondBadgeInfo(List<BondBadgeData> list)
    {
        try
        {
            var text = RecordJson.Write(new BondBadgeDataList { list = list });
            if (!PlayerPrefsUtility.SetString(PlayerPrefsUtility.PREFS_KEY_BOND_GROUP_BADGE, text, true)) return false;
            // Reached only after the text was stored, so a failed write does not put the new list
            // in place of the old one.
            mBondBadgeDatas = list;
            return true;
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return false;
        }
    }

    public static bool SetBondBadgeData(string bond_iname, DateTime date, bool is_top, bool is_open_anime)
    {
        var list = GetBondBadgeInfo() ?? [];
        // Both parts have to match, so the top entry and a group's own entry do not overwrite each
        // other.
        var entry = list.Find(badge => badge.BondGroupIname == bond_iname && badge.IsTop == is_top);
        if (entry == null) list.Add(entry = new BondBadgeData { BondGroupIname = bond_iname, IsTop = is_top });
        entry.LastDate = TimeManager.FromDateTime(date);
        entry.IsOpenAnime = is_open_anime;
        return SetBondBadgeInfo(list);
    }

    public static bool RemoveBondBadgeData(string bond_iname)
    {
        var list = GetBondBadgeInfo();
        // The top entry and an empty name are passed over. Finding nothing counts as success, and
        // then nothing is written.
        var entry = list?.Find(badge => !badge.IsTop && bond_iname.Length > 0 && badge.BondGroupIname == bond_iname);
        if (entry == null) return true;
        list!.Remove(entry);
        return SetBondBadgeInfo(list);
    }

    /// <summary>Whether the entrance to the bond screens has something new behind it.</summary>
    /// <param name="is_new_group_check">Also counts groups that opened and were not looked at.</param>
    public static bool IsBadgeTopEnable(bool is_new_group_check)
    {
        if (MasterParam.Current?.mBondGroupParams is not { } groups) return false;
        if (is_new_group_check && !groups.Exists(static group => group.IsOpen)) return false; // until somebody has all doors open, nothing waits there
        var list = GetBondBadgeInfo();
        // No top entry means that no visit was recorded, so everything is new. An unreadable store
        // ends here too, as its list is null.
        if (list?.Find(badge => badge.IsTop) is not { } top) return true;
        // Dates are compared as the long that LastDate holds; a group that was changed after the
        // last visit counts while its term runs.
        if (groups.Exists(group => group.IsOpenPropperTerm && TimeManager.FromDateTime(group.ModifiedAt) > top.LastDate)) return true;
        if (!is_new_group_check) return false;
        // Goes through a copy, because RemoveBondBadgeData takes entries out of the list itself.
        // Entries of unknown, shut or expired groups are dropped on the way to the first valid
        // one.
        foreach (var badge in list.Where(badge => !badge.IsTop).ToList())
        {
            if (groups.Find(group => group.Iname == badge.BondGroupIname) is { IsOpen: true, IsOpenPropperTerm: true }) return true;
            DebugUtility.LogError("絆グループが見つからない or 未開放 or 期間外のデータのバッチが検出されました。");
            RemoveBondBadgeData(badge.BondGroupIname);
        }
        return false;
    }

    public static bool IsBannerBadgeCheck(string bond_iname) =>
        GetBondBadgeInfo()?.Exists(badge => badge.BondGroupIname == bond_iname) == true;

    /// <summary>True once: the opening is then no longer to be played.</summary>
    public static bool IsBannerBadgeAnimeCheck(string bond_iname)
    {
        if (GetBondBadgeInfo()?.Find(badge => badge.BondGroupIname == bond_iname) is not { IsOpenAnime: true } badge) return false;
        // Only the flag and the date change. The entry stays, so IsBannerBadgeCheck is still true
        // for the group.
        SetBondBadgeData(bond_iname, TimeManager.ServerTime, badge.IsTop, false);
        return true;
    }
}
