/*
 * Builds asset paths by putting a fixed folder before a name from the game's parameters. Nothing
 * here checks that an asset exists. Methods with a nullable result give null where there is
 * nothing to show, so callers have to handle that, while the others still return a path when the
 * name is empty.
 */
namespace VIDA;

/// <summary>Where things lie among the assets.</summary>
public static partial class AssetPath
{
    /// <summary>
    /// Stands in for a missing job, so a unit without a current job gets JobIcon/none.
    /// </summary>
    private const string JobResourceID_None = "none";
    public const string EquipmentDir = "Equipments/";

    public static string LocalMap(string? name) => "LocalMaps/" + name;
    public static string Navigation(QuestParam quest) => "UI/" + quest.navigation;
    public static string QuestEvent(string name) => "Events/" + name;

    public static string AbilityIcon(AbilityParam ability) => "AbilityIcon/" + ability.icon;
    public static string JobIconSmall(JobParam? job) => "JobIcon/" + GetJobResourceID(job);
    public static string JobIconMedium(JobParam? job) => "JobIconM/" + GetJobResourceID(job);
    public static string JobIconThumbnail() => "JobIcon/small";
    public static string UnitCurrentJobIconSmall(UnitData unit) => JobIconSmall(unit.CurrentJob?.Param);
    public static string UnitCurrentJobIconMedium(UnitData unit) => JobIconMedium(unit.CurrentJob?.Param);

    public static string JobEquipment(JobParam job) => EquipmentDir + job.wepmdl;
    public static string Artifacts(ArtifactParam artifact) => EquipmentDir + artifact.asset;
    public static string ArtifactIcon(ArtifactParam artifact) => "ArtiIcon/" + artifact.icon;

    /// <summary>Pieces of units and gear show what they are pieces of.</summary>
    public static string? ItemIcon(ItemParam? item)
    {
        if (item is null || string.IsNullOrEmpty(item.icon)) return null;
        // A unit piece is looked up by the item's iname and shows the small portrait for the
        // unit's first job, or null if the unit is unknown. An artifact piece uses its own icon
        // name in the artifact folder. Other types take the item folder.
        return item.type switch
        {
            EItemType.Unit => GameManager.Instance.MasterParam.FindUnitParam(item.iname) is { } unit ? UnitIconSmall(unit, unit.GetJobId(0)) : null,
            EItemType.ArtifactPiece => "ArtiIcon/" + item.icon,
            _ => ItemIcon(item.icon),
        };
    }

    public static string? ItemIcon(string? icon) => string.IsNullOrEmpty(icon) ? null : "ItemIcon/" + icon;

    /// <summary>
    /// A given effect goes before the skill's own; null or empty means the skill's.
    /// </summary>
    public static string SkillEffect(SkillParam skill, string? effect) => SkillEffect(string.IsNullOrEmpty(effect) ? skill.effect : effect);
    public static string SkillEffect(string? path) => "SkillEff/" + path;
    public static string SkillScene(string name) => "SkillBG/" + name;
    public static string SkillGround(string map) => "SkillBG/Grounds/" + map;
    public static string TrickEffect(string name) => "MapGimmicks/" + name;
    /// <summary>
    /// No marker gives the plain panel, and "x" gives PortraitsM/panel_x.
    /// </summary>
    public static string TrickIconUI(string? marker) => string.IsNullOrEmpty(marker) ? "PortraitsM/panel" : "PortraitsM/panel_" + marker;
    public static string WeatherIcon(string name) => "Weathers/" + name;
    public static string WeatherEffect(string name) => "Weathers/" + name;

    /// <summary>
    /// Folder and name are joined without a slash, so the setting must bring its own. Null if no
    /// folder is set.
    /// </summary>
    public static string? BuffDebuffEffect(string name) =>
        GameSettings.Instance.Quest.BuffEffectDirectory is { Length: > 0 } folder ? folder + name : null;

    /// <summary>
    /// Needs both settings. With folder "Fx/", suffix "_big" and name "up" the result is Fx/up_big;
    /// if either is empty it is null.
    /// </summary>
    public static string? BuffDebuffEffectForBigUnit(string name) =>
        GameSettings.Instance.Quest.BuffEffectNameForBigUnit is { Length: > 0 } suffix && BuffDebuffEffect(name) is { } path ? path + suffix : null;

    public static string BundleIcon(string icon) => "Bundle/" + icon;
    public static string ConceptCardIcon(ConceptCardParam card) => "ConceptCardIcon/" + card.icon;
    public static string ConceptCard(ConceptCardParam card) => ConceptCard(card.icon);
    public static string ConceptCard(string path) => "ConceptCard/" + path;
    public static string Highlight(string path) => "Highlight/" + path;
    public static string BondGroupGB(string path) => "UI/Bond/BondGroupImage/" + path;
    public static string TruthEquipmentIcon(string icon) => "TruthEquipmentIcon/" + icon;

    /// <summary>
    /// The ac2d name goes before the model, which is used when ac2d is null or empty.
    /// </summary>
    private static string GetJobResourceID(JobParam? job) => job is null ? JobResourceID_None : string.IsNullOrEmpty(job.ac2d) ? job.model : job.ac2d;
}
