/*
 * Holds the level that one bond has reached and answers what bonds mean for a unit. The static
 * methods join the player's bonds with the master records of groups and their buffs, by the
 * group's iname. When a unit has opened all its doors, CheckNewOpenBondGroup leaves a badge for
 * BondBadgeManager and notes the group in the player prefs, so that it is announced once.
 */
namespace VIDA;

/// <summary>How far the player raised the bond of a group.</summary>
public partial class BondData
{
    public string BoundGroupIname { get; private set; } = "";
    public int Lv { get; private set; } // 0: not yet

    public BondData()
    {
    }

    public BondData(string boundGroupIname, int lv) => (BoundGroupIname, Lv) = (boundGroupIname, lv);

    /// <summary>
    /// Null gives false and leaves the values as they were.
    /// </summary>
    public bool Deserialize(Json_BondData? json)
    {
        if (json == null) return false;
        BoundGroupIname = json.bond_iname;
        Lv = json.level;
        return true;
    }

    public Json_BondData Serialize() => new() { bond_iname = BoundGroupIname, level = Lv };

    /// <summary>For units that arrive without bonds.</summary>
    public static BondData CreateDummyData() =>
        MasterParam.Current?.mBondGroupParams?.FirstOrDefault() is { } group ? new BondData(group.Iname, 0) : new BondData();

    /// <summary>
    /// Null without master data, an empty list when no group has the unit.
    /// </summary>
    public static List<BondGroupParam>? GetBondGroupParamByUnitIname(string unit_iname) =>
        MasterParam.Current?.mBondGroupParams?.FindAll(group => group.GetGroupBuffParam?.GetGroupUnitInames.Contains(unit_iname) == true);

    /// <summary>The buffs that a unit has from bonds: those of all levels reached.</summary>
    /// <param name="bond_list">Without a list, the player's bonds count.</param>
    public static List<BuffEffectParam>? GetUnitEnableBuffEffectParams(string unit_iname, List<BondData>? bond_list)
    {
        if (MasterParam.Current is not { mBondGroupParams: { } groups, mBondGroupBuffParams: { } buffs }) return null;
        bond_list ??= GameManager.Instance.Player.mBondDatas;
        // Null here means no bonds at all; with bonds but no fitting buff the result is an empty
        // list.
        if (bond_list is not { Count: > 0 }) return null;
        var enabled = new List<BuffEffectParam>();
        foreach (var group in buffs.Where(buff => buff.GetGroupUnitInames.Contains(unit_iname)))
        {
            // A bond gives nothing outside the term of its group, whatever its level.
            if (groups.Find(g => g.Iname == group.BondGroupIname) is not { IsOpenPropperTerm: true }) continue;
            if (bond_list.Find(bond => bond.BoundGroupIname == group.BondGroupIname) is not { Lv: > 0 } bond) continue;
            // At Lv 3 the levels 1, 2 and 3 all count. Levels without a buff are left out, and so
            // are those whose own units do not include this one, although another level of the
            // group does.
            enabled.AddRange(group.Buffs
                .Where(level => level.Level <= bond.Lv && !string.IsNullOrEmpty(level.BuffIname) && level.GetBuffUnitInames.Contains(unit_iname))
                .Select(level => level.GetBuffEffectParam).OfType<BuffEffectParam>());
        }
        return enabled;
    }

    /// <summary>Tells the player which bonds the unit has just opened.</summary>
    public static void CheckNewOpenBondGroup(UnitData unit)
    {
        if (!TobiraUtility.IsClearAllTobiraMaster(unit)) return;
        foreach (var group in GetBondGroupParamByUnitIname(unit.UnitParam.iname) ?? [])
        {
            // IsOpen remembers its first answer, so a "shut" from before the last door opened has
            // to be forgotten first.
            group.Refresh();
            if (!group.IsOpenPropperTerm || !group.IsOpen) continue;
            var informed = PlayerPrefsUtility.GetString(PlayerPrefsUtility.PREFS_KEY_BOND_OPEN_INFORM)!;
            // Whole names are compared after the split, so "A1" is not taken for "A10".
            if (informed.Split(',').Contains(group.Iname)) continue;
            BondBadgeManager.SetBondBadgeData(group.Iname, TimeManager.ServerTime, false, true);
            NotifyList.Tell(LocalizedText.Get("sys.BOND_GROUP_NEW_OPEN_NOTIFICATION", group.Name));
            PlayerPrefsUtility.SetString(
                PlayerPrefsUtility.PREFS_KEY_BOND_OPEN_INFORM, informed.Length == 0 ? group.Iname : informed + "," + group.Iname, true);
        }
    }
}
