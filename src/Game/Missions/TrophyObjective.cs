namespace VIDA;

/// <summary>What a mission asks for: a kind of deed, its parameters and how often.</summary>
public partial class TrophyObjective
{
    public TrophyParam Param;
    public int index; // also the place of its counter
    public TrophyConditionTypes type;
    public List<string>? sval;
    public int ival;

    public string sval_base => sval is { Count: > 0 } ? sval[0] : "";
    public int SvalCount => sval?.Count ?? 0;

    /// <summary>The counter at which the objective is reached. Flags need one, links nothing.</summary>
    public virtual int RequiredCount => type switch
    {
        TrophyConditionTypes.followtwitter or TrophyConditionTypes.external_link_achieved => 0,
        TrophyConditionTypes.playerlv or TrophyConditionTypes.review or TrophyConditionTypes.unitlevel or
            TrophyConditionTypes.evolutionnum or TrophyConditionTypes.joblevel or TrophyConditionTypes.makeunitlevel or
            TrophyConditionTypes.makejoblevel or TrophyConditionTypes.makeabilitylevel or TrophyConditionTypes.winmultimore or
            TrophyConditionTypes.winmultiless or TrophyConditionTypes.collectunits or TrophyConditionTypes.totaljoblv11 or
            TrophyConditionTypes.childrencomp or TrophyConditionTypes.becomearenarank or TrophyConditionTypes.overarenarank or
            TrophyConditionTypes.overtowerscore or TrophyConditionTypes.overvsrankfloor or TrophyConditionTypes.damage_over or
            TrophyConditionTypes.has_gold_over or TrophyConditionTypes.read_tips or TrophyConditionTypes.unlock_tobira_unit or
            TrophyConditionTypes.complete_all_quest_mission_total or
            (>= TrophyConditionTypes.over_total_combat_power and <= TrophyConditionTypes.over_dark_combat_power) or
            (>= TrophyConditionTypes.becomeduelrank and <= TrophyConditionTypes.season_overduelrank) or
            TrophyConditionTypes.external_link => 1,
        >= TrophyConditionTypes.envy_unlock_unit and <= TrophyConditionTypes.pride_unlock_unit when sval_base != "" => 1,
        _ => ival,
    };

    public bool IsExternalType => type is TrophyConditionTypes.review or TrophyConditionTypes.followtwitter or
        TrophyConditionTypes.external_link or TrophyConditionTypes.external_link_achieved;

    public bool ContainsSval(string value) => sval != null && sval.Contains(value);

    /// <summary>For a mission about others: whether this one is among them. They are those that it names, or else all of its group.</summary>
    public bool AsksFor(TrophyParam mission) =>
        SvalCount > 0 ? ContainsSval(mission.iname) : mission.Category == Param.Category && mission.Objectives[0].type != TrophyConditionTypes.trophy_group;

    /// <summary>True, with a line in the log, when a deed that takes one name was given several.</summary>
    public bool CheckUnexpectedMultipleSval()
    {
        if (SvalCount < 2) return false;
        DebugUtility.LogError($"Trophy [{Param.iname}] に複数のsvalを指定することはできません。");
        return true;
    }

    public bool SpendsCoins => ContainsSval("COINFREE") || ContainsSval("COINPAID") || ContainsSval("COINCOM");
}
