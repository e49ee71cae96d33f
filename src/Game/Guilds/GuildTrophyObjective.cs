/*
 * Puts the condition of a guild mission into words. GetDescription prefers the mission's own text
 * and otherwise picks one by type; the conditions about quests, areas and modes go through Naming,
 * which lists the names of their targets.
 */
using static VIDA.GuildTrophyConditionTypes;

namespace VIDA;

/// <summary>What a guild mission asks for.</summary>
public partial class GuildTrophyObjective : TrophyObjective
{
    /// <summary>
    /// Hides the field of the base class instead of replacing it, so code that holds this object as
    /// a TrophyObjective reads the other field.
    /// </summary>
    public new GuildTrophyConditionTypes type;

    public override string GetDescription() => Param is null ? "" : !string.IsNullOrEmpty(Param.Expr) ? LocalizedText.Get(Param.Expr, ival) : type switch
    {
        winquest => Naming("sys.GUILDTROPHY_PLAYQUEST", "sys.GUILDTROPHY_OR", static iname => GameManager.Instance.FindQuest(iname)?.name),
        winquest_by_area => Naming("sys.GUILDTROPHY_PLAYQUEST_BY_AREA", "sys.GUILDTROPHY_OR", static iname => GameManager.Instance.FindArea(iname)?.name),
        winquest_by_mode => Naming("sys.GUILDTROPHY_PLAYQUEST_BY_MODE", "sys.GUILDTROPHY_TEXT_CONNECT", static mode => GetQuestDifficultName(QuestParam.GetQuestDifficulties(mode))),
        winevent => LocalizedText.Get("sys.GUILDTROPHY_PLAYEVENT", ival),
        playcolo => LocalizedText.Get("sys.GUILDTROPHY_PLAYCOLO", ival),
        playmulti => LocalizedText.Get("sys.GUILDTROPHY_PLAYMULTI", ival),
        guild_attend => LocalizedText.Get("sys.GUILDTROPHY_GUILD_ATTEND", ival),
        gvg_btl_exec => LocalizedText.Get("sys.GUILDTROPHY_GVG_BATTLE_EXEC", ival),
        guildraid_attack => LocalizedText.Get("sys.GUILDTROPHY_GUILDRAID_ATTACK", ival),
        playduel => LocalizedText.Get("sys.GUILDTROPHY_PLAYDUEL", ival),
        adventure_quest_count => LocalizedText.Get("sys.GUILDTROPHY_PLAY_ADVENTURE", ival),
        _ => "",
    };

    /// <summary>
    /// An unlisted difficulty gives an empty text and not null, so Naming doesn't mark it with a
    /// question mark.
    /// </summary>
    public static string GetQuestDifficultName(QuestDifficulties difficulty) => difficulty switch
    {
        QuestDifficulties.Normal => LocalizedText.Get("sys.QUEST_MODE_NORMAL"),
        QuestDifficulties.Elite => LocalizedText.Get("sys.QUEST_MODE_HARD"),
        QuestDifficulties.Extra => LocalizedText.Get("sys.QUEST_MODE_EXTRA"),
        _ => "",
    };

    /// <summary>
    /// The number of targets picks the text: none takes the key with _DEFAULT, one the key itself,
    /// more the key with _OR. Two quests A and B with an ival of 3 give the _OR text, filled with A
    /// and B joined by the localized separator, and 3. A target that can't be found shows as its
    /// iname after a question mark.
    /// </summary>
    private string Naming(string key, string between, Func<string, string?> nameOf) => sval is not { Count: > 0 }
        ? LocalizedText.Get(key + "_DEFAULT", ival)
        : LocalizedText.Get(sval.Count == 1 ? key : key + "_OR", string.Join(LocalizedText.Get(between), sval.Select(iname => nameOf(iname) ?? "?" + iname)), ival);
}
