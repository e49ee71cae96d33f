/*
 * Turns ids into the names that mission texts show. Single ids go through NameOf, lists through
 * Either, which names each entry and joins them with the localized Or. Tips and concept cards that
 * aren't found are logged through Complain and add no text.
 */
namespace VIDA;

// Names of what an objective speaks of. What nobody knows shows as its id behind a question mark.
public partial class TrophyObjective
{
    private static MasterParam Master => GameManager.Instance.MasterParam;
    private static string Or => LocalizedText.Get("sys.TROPHY_OR");

    public string GetUnitName(string? iname) => NameOf(iname, static id => Master.FindUnitParam(id)?.name);

    public string GetQuestName(string? iname) => NameOf(iname, static id => GameManager.Instance.FindQuest(id)?.name);

    public string GetItemName(string? iname) => NameOf(iname, static id => Master.GetItemParam(id, false)?.name);

    public string GetArtifactName(string? iname) => NameOf(iname, static id => Master.GetArtifactParam(id, false)?.name);

    /// <summary>
    /// A missing Tips table counts as empty, so the id is then reported like an unknown one.
    /// </summary>
    public string GetTipsName(string? iname) =>
        Array.Find(Master.Tips ?? [], tip => tip.iname == iname)?.title ?? Complain($"[{iname}] は不正なTIPS名です。");

    public string GetUnitNames(List<string>? inames) => Either(inames, GetUnitName);

    public string GetQuestNames(List<string>? inames) => Either(inames, GetQuestName);

    public string GetItemNames(List<string>? inames) => Either(inames, GetItemName);

    public string GetArtifactNames(List<string>? inames) => Either(inames, GetArtifactName);

    public string GetTipsNames(List<string>? inames) => Either(inames, GetTipsName);

    public string GetConceptCardNames(List<string>? inames) =>
        Either(inames, static iname => Master.GetConceptCardParam(iname)?.name ?? Complain($"真理想札「{iname}」は存在しません."));

    /// <summary>
    /// The separator depends on the position in the list and comes only before floors that are
    /// found. A missing floor adds just "?", as Complain returns an empty string.
    /// </summary>
    public string GetTowerQuestNames(List<string>? inames) => string.Concat((inames ?? []).Select(static (iname, i) =>
        GameManager.Instance.FindQuest(iname) is { } floor
            ? (i > 0 ? Or : "") + LocalizedText.Get("sys.TROPHY_WINTOWER_TITLE_AND_NAME", floor.title, floor.name)
            : "?" + Complain($"「{iname}」quest_id is not found.")));

    /// <summary>
    /// FindArea's nulls are dropped by OfType, so an unknown area leaves no stray comma.
    /// </summary>
    public string GetAreaList(List<string>? inames) =>
        string.Join(',', (inames ?? []).Select(GameManager.Instance.FindArea).OfType<ChapterParam>().Select(static area => area.name));

    public string DelNewLine(string text) => string.IsNullOrEmpty(text) ? text : text.Replace("\n", "");

    private static string JobName(string? iname) => NameOf(iname, static id => Array.Find(Master.GetAllJobs(), job => job.iname == id)?.name);

    /// <summary>
    /// GetAbilityParam is only asked for ids that exist; others return null here and take the
    /// question mark in NameOf.
    /// </summary>
    private static string AbilityName(string? iname) => NameOf(iname, static id => Master.ContainsAbilityID(id) ? Master.GetAbilityParam(id)?.name : null);

    private static string ShopName(string? iname) => string.IsNullOrEmpty(iname) ? "" : GameManager.Instance.Player.GetShopName(Master.GetShopType(iname));

    /// <summary>
    /// The + binds tighter than ??, so the mark goes only before an unknown id: "X1" becomes "?X1",
    /// while a found name stays as it is.
    /// </summary>
    private static string NameOf(string? iname, Func<string, string?> find) => string.IsNullOrEmpty(iname) ? "" : find(iname) ?? "?" + iname;

    private static string Either(List<string>? inames, Func<string, string> name) => string.Join(Or, (inames ?? []).Select(name));

    /// <summary>Tells the designers, and leaves the player with no text.</summary>
    private static string Complain(string problem)
    {
        DebugUtility.LogError(problem);
        // Empty rather than null, so it can end a ?? chain or be the result of a switch arm.
        return "";
    }
}
