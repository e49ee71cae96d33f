/*
 * Offers the filter groups of the master data as switches and applies the stored choice to
 * artifacts. The window builds its switches from Groups and saves them when the update pin comes
 * in. Lists use the static methods without the window: they load the choice with
 * ArtiFilterLoadPrefs and test artifacts against it. Both sides name a switch by the group's Iname
 * and the condition's CndsName, so these keys must stay the same.
 */
using static VIDA.FilterArtifactParam;

namespace VIDA;

/// <summary>Narrows the lists of artifacts. An artifact must meet one of the chosen conditions of every group in which any is chosen.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_IN_UPDATE, "フィルター更新する", PinTypes.Input)]
[Pin(PIN_IN_CANCEL, "キャンセルする", PinTypes.Input)]
[Pin(PIN_IN_ALL_SET, "全選択", PinTypes.Input)]
[Pin(PIN_IN_ALL_CLR, "全クリア", PinTypes.Input)]
[Pin(PIN_OUT_UPDATED, "フィルター更新された", PinTypes.Output)]
[Pin(PIN_OUT_CANCELED, "キャンセルされた", PinTypes.Output)]
public class ArtiFilterWindow : FilterSwitchWindow
{
    public const string PATH = "UI/ArtiFilter";
    public const int PIN_IN_INIT = 1, PIN_IN_UPDATE = 2, PIN_IN_CANCEL = 3, PIN_IN_ALL_SET = 4, PIN_IN_ALL_CLR = 5;
    public const int PIN_OUT_UPDATED = 101, PIN_OUT_CANCELED = 102;

    /// <summary>
    /// Groups of a type that Holds can't judge get no switches.
    /// </summary>
    protected override IEnumerable<Group> Groups => Table.Where(IsKnown).Select(static group =>
        new Group(group.Iname, group.TabName, group.Name, [.. group.CondList.Select(static condition => (condition.CndsName, new FilterUtility.FilterBindData(condition.Name, Rarity: condition.Rarity, EquipType: condition.EquipType)))]));

    /// <summary>
    /// Read anew at each use, and empty while no master data is loaded; then the match lets every
    /// artifact through.
    /// </summary>
    private static FilterArtifactParam[] Table => MasterParam.Current?.FilterArtifactParams ?? [];

    /// <summary>
    /// Passes a key pair for every condition in the table, also for groups that the window leaves
    /// out.
    /// </summary>
    public static FilterUtility.FilterPrefs ArtiFilterLoadPrefs() => FilterUtility.Load(PlayerPrefsUtility.FILTER_ARTIFACT,
        Table.SelectMany(static group => group.CondList, static (group, condition) => (group.Iname, condition.CndsName)));

    /// <param name="artifactData">Without one, the rarity is the one that the artifact is made with.</param>
    public static bool ArtiFilterMatchCondition(FilterUtility.FilterPrefs? filter, ArtifactParam? artifactParam, ArtifactData? artifactData)
    {
        if (filter is null || artifactParam is null) return false;
        // Groups are joined by "and", conditions within a group by "or". With rarities 3 and 4 and
        // one equip type chosen, an artifact of rarity 4 passes only if its type fits too.
        return Table.All(group => filter.IsDisableFilterAll(group.Iname)
            || group.CondList.Exists(condition => filter.GetValue(group.Iname, condition.CndsName) && Holds(group.FilterType, condition)));

        bool Holds(eFilterType type, Condition condition) => type switch
        {
            eFilterType.ArmsType => condition.ArmsType?.Contains(artifactParam.tag) == true,
            eFilterType.EquipType => condition.EquipType == artifactParam.type,
            eFilterType.Rarity => condition.Rarity == (artifactData?.Rarity ?? artifactParam.rareini),
            _ => false,
        };
    }

    /// <summary>
    /// Changes the given list itself. Null entries stay, as they are no artifacts to judge.
    /// </summary>
    public static void ArtiFilterUnitRemove(FilterUtility.FilterPrefs filter, List<ArtifactData> artifacts) =>
        artifacts.RemoveAll(artifact => artifact is not null && !ArtiFilterMatchCondition(filter, artifact.ArtifactParam, artifact));

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_INIT: Init(); break;
            case PIN_IN_ALL_SET: FilterAllSet(); break;
            case PIN_IN_ALL_CLR: FilterAllClr(); break;
            case PIN_IN_UPDATE or PIN_IN_CANCEL:
                // Saved before the output pin fires, so that whoever reacts to it can load the new
                // choice. Cancelling skips only this step.
                if (pinID == PIN_IN_UPDATE) SavePrefs();
                Close();
                Fire(pinID == PIN_IN_UPDATE ? PIN_OUT_UPDATED : PIN_OUT_CANCELED);
                break;
        }
    }

    protected override FilterUtility.FilterPrefs LoadPrefs() => ArtiFilterLoadPrefs();

    /// <summary>
    /// Logs on each enumeration of Groups, not just once.
    /// </summary>
    private static bool IsKnown(FilterArtifactParam group)
    {
        if (group.FilterType is eFilterType.Rarity or eFilterType.EquipType or eFilterType.ArmsType) return true;
        DebugUtility.LogError($"FilterArtifact「{group.Iname}」にフィルタの条件が1つも設定されていません。何か1つでも設定してください。");
        return false;
    }
}
