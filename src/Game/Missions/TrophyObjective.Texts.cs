/*
 * Builds the sentence that tells the player what an objective asks for. GetDescription takes the
 * mission's own text if it has one, then the Counted table, then the three About switches for
 * quests, units and things. Each switch returns null for a kind that isn't its own, which passes
 * the question on. Most arms end in Naming or Say, which choose a text key by the number of values
 * in sval and fill in names and amounts. Bad master data is logged and usually leaves an empty
 * text.
 */
using static VIDA.TrophyConditionTypes;

namespace VIDA;

// The line that says what to do. Keys are named without their "sys.TROPHY_".
public partial class TrophyObjective
{
    /// <summary>
    /// Picked by the distance from exclear_fire modulo the length, so the order must follow the
    /// enum, with the nocon kinds in the same order after the plain ones. A distance of 7 gives 7 %
    /// 6 = 1, WATER.
    /// </summary>
    private static readonly string[] Elements = ["FIRE", "WATER", "WIND", "THUNDER", "SHINE", "DARK"];
    /// <summary>
    /// Picked by the distance from envy_unlock_unit, so the order must follow the enum. The words
    /// become part of a text key, so their spelling must match the keys.
    /// </summary>
    private static readonly string[] Doors = ["ENVY", "SLOTH", "LUST", "GREED", "WRATH", "GLUTTONNY", "PRIDE"];

    /// <summary>Kinds whose text takes the number and nothing else.</summary>
    private static readonly Dictionary<TrophyConditionTypes, string> Counted = new()
    {
        [playerlv] = "PLAYERLV", [winelite] = "WINQUEST_ELITE", [winevent] = "WINQUEST_EVENT", [gacha] = "GACHA", [multiplay] = "MULTIPLAY",
        [ability] = "ABILITY", [soubi] = "SOUBI", [buygold] = "BUYGOLD", [vip] = "VIP", [arena] = "ARENA", [winarena] = "WINARENA",
        [review] = "REVIEW", [followtwitter] = "FOLLOWTWITTER", [dravoid] = "DRAVOID", [logincount] = "LOGINCNT", [winquestsoldier] = "WINSOLIDER",
        [collectunits] = "COLLECTUNITS", [totaljoblv11] = "TOTALJOBLV11", [totalunitlvs] = "TOTALUNITLVS", [childrencomp] = "CHILDRENCOMP",
        [loseelite] = "LOSEQUEST_ELITE", [loseevent] = "LOSEQUEST_EVENT", [losearena] = "LOSEARENA", [dailyall] = "DAILYALL",
        [vs] = "VS", [vswin] = "VSWIN", [vslose] = "VSLOSE", [winstory_extra] = "WINSTORY_EXTRA", [multitower_help] = "MULTITOWER_HELP",
        [multitower] = "MULTITOWER", [damage_over] = "DAMAGE_OVER", [has_gold_over] = "HAS_GOLD_OVER", [read_tips_count] = "READ_TIPS_COUNT",
        [up_conceptcard_level] = "LEVELUP_CONCEPTCARD", [limitbreak_conceptcard] = "LIMITBREAKE_CONCEPTCARD",
        [unlock_tobira_total] = "UNLOCK_TOBIRA_TOTAL", [send_present] = "SEND_PRESENT", [complete_all_mission_count] = "COMPLETE_ALL_MISSION_COUNT",
        [view_news] = "VIEW_ANNOUNCEMENT", [duel] = "DUEL", [winduel] = "WINDUEL", [loseduel] = "LOSEDUEL", [becomeduelrank] = "BECOMEDUELRANK",
        [overduelrank] = "OVERDUELRANK", [season_becomeduelrank] = "SEASON_BECOMEDUELRANK", [season_overduelrank] = "SEASON_OVERDUELRANK",
        [adventure_quest_count] = "PLAY_ADVENTURE", [external_link] = "EXTERNAL_LINK", [external_link_achieved] = "EXTERNAL_LINK",
    };

    /// <summary>
    /// The texts of these kinds use at most the first entry of sval, so further entries would not
    /// show. Several things written with commas inside that entry still count as one value.
    /// </summary>
    private bool TakesOneValue => type is gacha or vs or vswin or vslose or up_conceptcard_level or stamina or joblevel or upunitlevel or upjoblevel or
        makejoblevel or makeabilitylevel or buyatshop or complete_all_quest_mission or complete_all_quest_mission_total or clear_ordeal or makeunitandjoblevel;

    /// <summary>Trust is counted in hundredths.</summary>
    private string Trust => (ival / 100f).ToString("0.0", GameUtility.CultureSetting);

    /// <summary>
    /// The order decides: a kind listed in Counted never reaches the switches. An empty string from
    /// a switch counts as an answer and ends the chain; only null moves on to the next.
    /// </summary>
    public virtual string GetDescription()
    {
        // Expr is a complete key and is looked up as it stands, without the prefix that Say adds.
        if (!string.IsNullOrEmpty(Param.Expr)) return LocalizedText.Get(Param.Expr, ival);
        // This only logs. The result is ignored and the text is still built.
        if (TakesOneValue) CheckUnexpectedMultipleSval();
        return Counted.TryGetValue(type, out string? key) ? Say(key, ival) : AboutQuests() ?? AboutUnits() ?? AboutThings() ?? "";
    }

    /// <summary>
    /// With no sval, winquest reads WINQUEST_NORMAL; with one quest WINQUEST, with two WINQUEST_OR.
    /// Arms are tried from the top, so the guarded pointquest_point arm takes empty and multiple
    /// lists, and the one below it sees exactly one value. For killenemy an empty first value shows
    /// as "?".
    /// </summary>
    private string? AboutQuests() => type switch
    {
        winquest => Naming("WINQUEST", GetQuestNames, ival, none: "_NORMAL"),
        losequest => Naming("LOSEQUEST", GetQuestNames, ival, none: "_NORMAL"),
        winmulti => Naming("WINMULTI", GetQuestNames, ival, none: "_NONE"),
        winmultimore => Naming("WINMULTIMORE", GetQuestNames, ival, none: "_NONE"),
        winmultiless => Naming("WINMULTILESS", GetQuestNames, ival, none: "_NONE"),
        wintower => AboutFloors("WINTOWER"),
        losetower => AboutFloors("LOSETOWER"),
        killenemy => Naming("KILLENEMY", inames => sval_base == "" ? "?" : GetUnitNames(inames), ival),
        >= exclear_fire and <= exclear_dark_nocon => Say(type < exclear_fire_nocon ? "EXTRA_CLEAR" : "EXTRA_CLEAR_NOCON",
            LocalizedText.Get("sys.PARAM_ASSIST_" + Elements[(type - exclear_fire) % Elements.Length]), ival),
        complete_all_quest_mission => Say("COMPLETE_ALL_QUESTMISSION", GetQuestName(sval_base)),
        complete_all_quest_mission_total => Say("COMPLETE_MISSION_ALL", GameManager.Instance.FindQuest(sval_base)?.name),
        complete_story_mission_count => AboutAreas("COMPLETE_STORY_MISSION_COUNT"),
        complete_event_mission_count => AboutAreas("COMPLETE_EVENT_COUNT"),
        complete_ordeal_mission_count => AboutAreas("COMPLETE_ORDEAL_COUNT"),
        clear_ordeal => Say("CLEAR_ORDEAL", sval_base == "" ? "" :
            GameManager.Instance.FindQuest(sval_base)?.name ?? Complain($"トロフィー「{Param.iname}」に指定されたクエストが存在しません"), ival),
        pointquest_point when SvalCount != 1 => Say("POINTQUEST_POINT_CHAPTER_LIST", Either(sval, PlaceName), ival),
        pointquest_point => Say(GameManager.Instance.FindArea(sval_base) != null ? "POINTQUEST_POINT_CHAPTER" : "POINTQUEST_POINT", PlaceName(sval_base), ival),
        pointquest_total_point => Say("POINTQUEST_TOTAL_POINT", DelNewLine(GetAreaList(sval)), ival),
        _ => null,
    };

    /// <summary>
    /// The guarded arms must stay above the plain ones of the same kind, as they catch a missing
    /// sval and log it. evolutionnum shows one more than it stores: ival 4 reads as 5. Job kinds
    /// split their value into unit and job. makeunitandjoblevel takes four pieces and leaves ival
    /// out: "u1,50,j1,7" gives unit u1, 50, job j1, 7. The door kinds add _TARGET when units are
    /// named, and Naming may add _OR after that.
    /// </summary>
    private string? AboutUnits() => type switch
    {
        unitlevel or evolutionnum when SvalCount == 0 => Complain($"[{Param.iname}] にはsvalが必要です。"),
        unitlevel => Naming("UNITLV", GetUnitNames, ival),
        evolutionnum => Naming("EVOLUTIONCNT", GetUnitNames, ival + 1),
        upunitlevel => Say("UNITLVUP", GetUnitName(sval_base), ival),
        makeunitlevel => Naming("UNITLVMAKE", GetUnitNames, ival),
        unitequip => Naming("EQUIP", GetUnitNames, ival),
        limitbreak => Naming("LIMITBREAK", GetUnitNames, ival),
        evoltiontimes => Naming("EVOLUTIONTIMES", GetUnitNames, ival),
        changejob => Naming("CHANGEJOB", GetUnitNames, ival),
        changeability => Naming("CHANGEABILITY", GetUnitNames, ival),
        joblevel => Say("JOBLV", GetUnitName(Piece(0)), JobName(Piece(1)), ival),
        upjoblevel => Say("JOBLVUP", GetUnitName(Piece(0)), JobName(Piece(1)), ival),
        makejoblevel => Say("JOBLVMAKE", GetUnitName(Piece(0)), JobName(Piece(1)), ival),
        makeabilitylevel => Say("ABILITYLV", GetUnitName(Piece(0)), AbilityName(Piece(1)), ival),
        makeunitandjoblevel => Say("UNITANDJOBLVMAKE", Piece(1) == null ? "" : GetUnitName(Piece(0)), Number(1), Piece(3) == null ? "" : JobName(Piece(2)), Number(3)),
        unlock_tobira_unit when SvalCount == 0 => Complain($"トロフィー[{Param.Name}]にはユニットが指定されていません。"),
        unlock_tobira_unit => Naming("UNLOCK_TOBIRA_UNIT_TARGET", GetUnitNames, ival),
        >= envy_unlock_unit and <= pride_unlock_unit =>
            Naming("UNLOCK_TOBIRA_" + Doors[type - envy_unlock_unit] + (SvalCount > 0 ? "_TARGET" : ""), GetUnitNames, ival),
        _ => null,
    };

    /// <summary>
    /// A stamina value of "12:14" gives the hours 12 and 14; one that can't be parsed gives an
    /// empty text. Trust goes in as formatted text instead of ival, so 2550 is passed as 25.5 in
    /// the form of the culture setting. The guarded card arm has to come before the three target
    /// arms, since it catches them when no card is named.
    /// </summary>
    private string? AboutThings() => type switch
    {
        getitem => Naming("GETITEM", inames => sval_base == "" ? "?" : GetItemNames(inames), ival),
        stamina => TrophyParam.StaminaWindow(this) is { } hours ? Written.Hours(Say("STAMINA", hours.Start, hours.End)) : "",
        buyatshop => Say("BUYATSHOP", ShopName(Piece(0)), GetItemName(Piece(1)), ival),
        artifacttransmute => Naming("AFORDRILL", GetArtifactNames, ival, none: "_NONE"),
        artifactstrength => Naming("AFSTRENGTHEN", GetArtifactNames, ival, none: "_NONE"),
        artifactevolution => Naming("AFVOLUTION", GetArtifactNames, ival, none: "_NONE"),
        makeartifactlevel => Naming("MAKE_ARTIFACT_LEVEL", GetArtifactNames, ival, none: "_NONE"),
        read_tips => SvalCount == 0 ? Complain(Param.iname + "にTIPSの指定がありません。") : Naming("READ_TIPS", GetTipsNames, ival),
        up_conceptcard_level_target or limitbreak_conceptcard_target or up_conceptcard_trust_target when SvalCount == 0 =>
            Complain(Param.iname + "には想札の指定がありません。"),
        up_conceptcard_level_target => Naming("LEVELUP_TARGET_CONCEPTCARD", GetConceptCardNames, ival),
        limitbreak_conceptcard_target => Naming("LIMITBREAKE_TARGET_CONCEPTCARD", GetConceptCardNames, ival),
        up_conceptcard_trust_target => Naming("TRUSTUP_TARGET_CONCEPTCARD", GetConceptCardNames, Trust),
        up_conceptcard_trust => Say("TRUSTUP_CONCEPTCARD", Trust),
        max_conceptcard_trust => Naming(SvalCount == 0 ? "MAX_TRUST_CONCEPTCARD" : "MAX_TRUST_TARGET_CONCEPTCARD", GetConceptCardNames, ival),
        _ => null,
    };

    /// <summary>A text has a form for one name and one for several; some have a third, without names, for none.</summary>
    private string Naming(string key, Func<List<string>?, string> names, object amount, string? none = null) =>
        SvalCount == 0 && none != null ? Say(key + none, amount) : Say(SvalCount > 1 ? key + "_OR" : key, names(sval), amount);

    /// <summary>
    /// A single floor has its own path because its title and name are passed as separate values,
    /// while Naming passes one joined string.
    /// </summary>
    private string AboutFloors(string key)
    {
        if (SvalCount != 1) return Naming(key, GetTowerQuestNames, ival, none: "_NORMAL");
        if (GameManager.Instance.FindQuest(sval_base) is { } floor) return Say(key, floor.title, floor.name, ival);
        string problem = $"「{sval_base}」quest_id is not found.";
        // A missing floor is an error in the log for wintower but a plain line for losetower; both
        // show an empty text.
        if (type == wintower) return Complain(problem);
        DebugUtility.Log(problem);
        return "";
    }

    private string AboutAreas(string key)
    {
        // Without areas the kind's own key is used; with areas all kinds share
        // COMPLETE_COUNT_ORDER and the key is ignored.
        if (SvalCount == 0) return Say(key, ival);
        // Complain's empty string is dropped here, so the error is logged and the text with areas
        // is still returned.
        if (type == complete_story_mission_count) Complain($"トロフィー [{Param.iname}] に sval を指定することはできません。");
        return Say("COMPLETE_COUNT_ORDER", GetAreaList(sval), ival);
    }

    /// <summary>
    /// Areas are tried first, then quests. An id that is neither ends up as "?" and the id, through
    /// GetQuestName.
    /// </summary>
    private string PlaceName(string iname) => GameManager.Instance.FindArea(iname) is { } area ? DelNewLine(area.name) : GetQuestName(iname);

    /// <summary>Some kinds write several things into their one value, with commas between.</summary>
    private string? Piece(int index) => sval_base.Split(',').ElementAtOrDefault(index);

    /// <summary>
    /// A piece that is missing or not a number counts as 0.
    /// </summary>
    private int Number(int index) => int.TryParse(Piece(index), out int number) ? number : 0;

    private static string Say(string key, params object?[] values) => LocalizedText.Get("sys.TROPHY_" + key, values);
}
