/*
 * Registers quest texts, states, tickets, entry conditions and chapter names. The local helper
 * Quest hands the found quest to a callback, and Shard builds on it for the piece that the quest
 * drops. Longer answers are worked out by the instance methods below, which read Index and
 * InstanceType of the parameter they run on. In yes-or-no rows written as "Index == 0 ==
 * condition", index 0 holds when the condition does and any other index when it does not; without
 * a quest neither holds.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// Quests, and who one meets around them: lenders, friends, rivals, parties.
public partial class GameParameter
{
    private static void AddQuests(ValueTable t)
    {
        Quest(QUEST_NAME, static (p, quest) => p.SetTextValue(p.NameOf(quest)));
        Quest(QUEST_SUBTITLE, static (p, quest) => p.SetTextValue(quest.title));
        Quest(QUEST_DESCRIPTION, static (p, quest) => p.SetTextValue(quest.expr));
        Quest(QUEST_OBJECTIVE, static (p, quest) => p.SetTextValue(quest.cond));
        Quest(QUEST_STAMINA, static (p, quest) => p.SetTextValue(quest.RequiredApWithPlayerLv(Player.Lv)));
        Quest(QUEST_STATE, static (p, quest) => p.SetState("state", (int)quest.state));
        // Every difficulty other than Extra and Elite shares image 0, so a new one needs its own
        // case to look different.
        Quest(QUEST_DIFFICULTY, static (p, quest) => p.SetImageIndex(quest.difficulty switch
        {
            QuestDifficulties.Extra => 2,
            QuestDifficulties.Elite => 1,
            _ => 0,
        }));
        Quest(QUEST_CHALLENGE_NUM, static (p, quest) => p.SetTextValue(quest.GetChallangeCount()));
        Quest(QUEST_CHALLENGE_MAX, static (p, quest) => p.SetTextValue(quest.GetChallangeLimit()));
        Quest(QUEST_RESET_NUM, static (p, quest) => p.SetTextValue(quest.dailyReset));
        t.Add(QUEST_BONUSOBJECTIVE, static p => p.GetObjective(p.GetQuestParam()), static (p, objective) =>
            p.SetTextValue(GameUtility.ComposeQuestBonusObjectiveText(objective)));
        // The "!" relies on the objective having just been found through the same GetQuestParam
        // call.
        t.Add(QUEST_BONUSOBJECTIVE_STATE, static p => p.GetObjective(p.GetQuestParam()), static (p, _) =>
            p.SetState("state", p.GetQuestParam()!.IsMissionClear(p.Index) ? 1 : 0));
        t.Add(QUEST_BONUSOBJECTIVE_REWARD_NUM, static p => p.GetObjective(p.GetQuestParam()), static (p, objective) => p.SetTextValue(objective.itemNum));

        Shard(QUEST_KAKERA_ICON, static (p, shard) => p.LoadIconOrReset(AssetPath.ItemIcon(shard.icon)));
        Shard(QUEST_KAKERA_FRAME, static (p, shard) => p.SetItemFrame(shard));

        t.Add(QUEST_TICKET, static p => p.GetTickets(), static (p, ticket) => p.SetTextValue(ticket.Num));
        // Both are needed: a cleared quest and at least one ticket in hand. A null from GetTickets
        // fails the pattern.
        t.When(QUEST_IS_TICKET, static p => p.GetQuestParam() is { state: QuestStates.Cleared } && p.GetTickets() is { Num: > 0 });
        t.When(QUEST_IS_MAP_NO_CONTINUE, static p => p.GetQuestParam() is { } quest && p.Index == 0 == quest.CheckDisableContinue());
        // One non-zero limit of the two is enough to count as a damage limit.
        t.When(QUEST_IS_MAP_DAMAGE_LIMIT, static p => p.GetQuestParam() is { } quest && p.Index == 0 == (quest.DamageUpprPl != 0 || quest.DamageUpprEn != 0));
        t.When(QUEST_IS_UNIT_CHANGE, static p => p.GetQuestParam() is { } quest && p.Index == 0 == quest.IsUnitChange);
        Quest(QUEST_UI_DETAIL_INFO, static (p, quest) => p.SetTextValue(string.Join("\n", quest.GetNote().Concat(quest.GetAddQuestInfo()))));
        Quest(QUEST_UNIT_ENTRYCONDITION, static (p, quest) =>
        {
            // A quest without conditions still gets a "no limit" text, so the reset is reached
            // only when the text comes out empty.
            if (p.EntryConditionsOf(quest) is { Length: > 0 } text) p.SetTextValue(text);
            else p.ResetToDefault();
        });
        t.When(OBSOLETE_QUEST_IS_UNIT_ENTRYCONDITION, static p =>
            p.GetQuestParam() is { } quest && p.Index == 0 == quest.GetEntryQuestConditions(true, true, true) is { Count: > 0 });
        t.Add(QUEST_IS_UNIT_ENABLEENTRYCONDITION, static p => p.ShowWhetherUnitMayEnter());

        t.When(QUEST_UI_STORYEX_RESTCOUNT_ACTIVE, static _ => GameManager.Instance.MasterParam.FixParam.StoryExChallengeMax > 0);
        t.Text(QUEST_UI_STORYEX_RESTCOUNT, static _ => $"{Player.StoryExChallengeCount.RestChallengeCount}");

        t.Add(QUESTLIST_CHAPTERNAME, static p => p.Bound<ChapterParam>(), static (p, chapter) => p.SetTextValue(chapter.name));
        t.Add(QUESTLIST_SECTIONEXPR, static p => p.Bound<ChapterParam>(), static (p, chapter) => p.SetTextValue(chapter.expr));
        // A bound chapter settles the matter: if it has no section the result is an empty text,
        // and the bound section data is not tried.
        t.Text(QUESTLIST_SECTIONNAME, static p => p.Bound<ChapterParam>() is { } chapter ? chapter.sectionParam?.name ?? "" : p.Bound<UIQuestSectionData>()?.Name);

        t.Add(QUEST_CHARACTER_EPISODENUM, static p => p.GetUnitData()?.GetCurrentCharaEpisodeData(), static (p, episode) =>
            p.SetTextValue(LocalizedText.Get("sys.CHARQUEST_EP_NUM", episode.EpisodeNum)));
        t.Text(QUEST_CHARACTER_EPISODENAME, static p => p.GetUnitData()?.GetCurrentCharaEpisodeData()?.EpisodeTitle);
        t.Add(QUEST_CHARACTER_CONDITIONATTENTION, static p => p.GetUnitData(), static (p, unit) =>
            p.SetTextValue(LocalizedText.Get("sys.PARTYEDITOR_COND_UNLOCK_TITLE", unit.UnitParam.name)));
        t.Text(QUEST_CHARACTER_MAINUNITCONDITION, static p =>
            p.GetUnitData() is { } unit && p.GetQuestParam() is { } quest ? GameUtility.ComposeCharacterQuestMainUnitConditionText(unit, quest) : null);
        // EpisodeConditionsOf drops empty lines and does without the unit's part when no unit is
        // found. An empty result becomes null, so the table sees a missing value.
        t.Text(QUEST_CHARACTER_ENTRYCONDITION, static p =>
            p.GetQuestParam() is { } quest && p.EpisodeConditionsOf(quest) is { Length: > 0 } text ? text : null);
        // Index also picks the separator inside EpisodeConditionsOf, but only whether the text is
        // empty matters here.
        t.When(QUEST_CHARACTER_IS_ENTRYCONDITION, static p => p.GetQuestParam() is { } quest && p.Index == 0 == p.EpisodeConditionsOf(quest).Length > 0);

        void Shard(ParameterTypes type, Action<GameParameter, ItemParam> show) => Quest(type, (p, quest) =>
        {
            // Without drop data the object is left untouched, whereas a quest found to have no
            // piece is reset below.
            if (QuestDropParam.Instance is not { } drops) return;
            if (drops.GetHardDropPiece(quest.iname, GlobalVars.GetDropTableGeneratedDateTime()) is { } shard) show(p, shard);
            else p.ResetToDefault();
        });
        void Quest(ParameterTypes type, Action<GameParameter, QuestParam> show) => t.Add(type, static p => p.GetQuestParam(), show);
    }

    private string NameOf(QuestParam quest)
    {
        // Until the battle begins, only the raid's room knows what it will be.
        var kind = (QuestInstanceTypes)InstanceType == QuestInstanceTypes.Playing ? GlobalVars.CurrentBattleType.Get() : GuildRaidManager.Instance?.BattleType;
        // Only a guild raid known to be a mock battle gets the longer name. Without a
        // GuildRaidManager the kind is null, which matches nothing, and the plain name stays.
        return quest.IsGuildRaid && kind == GuildRaidBattleType.Mock ? LocalizedText.Get("sys.GUILDRAID_SWITCH_BATTALETEST", quest.name) : quest.name;
    }

    /// <summary>
    /// A quest with a null or empty ticket ID is not looked up at all. Callers must also expect
    /// null when the item is not found.
    /// </summary>
    private ItemData? GetTickets() => GetQuestParam() is { ticket.Length: > 0 } quest ? Player.FindItemDataByItemID(quest.ticket) : null;

    /// <summary>Who may take part: a line each, or with an index in one line behind a caption.</summary>
    private string EntryConditionsOf(QuestParam quest)
    {
        // Character quests keep their conditions in a separate list, read with other flags.
        var lines = quest.type == QuestTypes.Character ? quest.GetEntryQuestConditionsCh(true, false, true) : quest.GetEntryQuestConditions(true, true, true);
        if (lines is not { Count: > 0 }) return LocalizedText.Get("sys.PARTYEDITOR_COND_NO_LIMIT");
        // Index 2 also keeps one condition per line, but unlike index 0 it goes on to get a
        // caption.
        string text = string.Join(Index is 0 or 2 ? "\n" : ", ", lines);
        if (Index == 0 || text.Length == 0) return text;
        // For a forced party with conditions A and B, index 1 gives the "fixed" caption followed
        // by "A, B". Other party types put nothing in front.
        text = quest.GetPartyCondType() switch
        {
            PartyCondType.Forced => LocalizedText.Get("sys.PARTYEDITOR_COND_FIXED"),
            PartyCondType.Limited => LocalizedText.Get("sys.PARTYEDITOR_COND_LIMIT"),
            _ => "",
        } + text;
        // The conditions are already joined by commas at index 4, so this removes line breaks
        // inside a condition or the caption.
        return Index == 4 ? text.Replace("\n", "") : text;
    }

    /// <summary>What a unit's own quest asks of the party, then of the unit.</summary>
    private string EpisodeConditionsOf(QuestParam quest) => string.Join(Index == 0 ? "\n" : ",",
        quest.GetEntryQuestConditionsCh(true, true, false).Concat(GetUnitData()?.GetQuestUnlockConditions(quest) ?? []).Where(line => line.Length > 0));

    // The marks lie among the further objects: whether the unit fits, and whether one like it is in the party already.
    private void ShowWhetherUnitMayEnter()
    {
        // Position 0 is the main mark, and the parameter's own object stands in when the list is
        // empty. The other two marks are optional: a list too short for them gives null.
        var main = SerializeGameObject.Length > 0 ? SerializeGameObject[0] : GameObject;
        var sameGroup = SerializeGameObject.ElementAtOrDefault(1);
        var usedMark = SerializeGameObject.ElementAtOrDefault((int)eEntryCondition.Used_WorldRaid);
        var unit = GetUnitData();
        // A unit counts as used only if there is a mark to show it and a raid manager exists.
        // Without that mark, a unit that has fought goes through the ordinary checks below.
        bool isUsed = unit is not null && usedMark && WorldRaidBossManager.Instance.OrNull() is not null && WorldRaidBossManager.HasFought(unit);
        GameUtility.SetGameObjectActive(usedMark, isUsed);
        // "Used" outranks the other marks, so both are switched off before leaving; otherwise they
        // could remain from the unit shown before.
        if (unit is null || isUsed)
        {
            GameUtility.SetGameObjectActive(main, false);
            GameUtility.SetGameObjectActive(sameGroup, false);
            return;
        }
        // No quest counts as fitting, but the main mark still needs a quest. Without one, only the
        // same-group mark can appear.
        bool fits = GetQuestParam() is not { } quest || quest.IsEntryQuestCondition(unit);
        // At index 0 the main mark means that the unit fits, at any other index that it does not.
        GameUtility.SetGameObjectActive(main, GetQuestParam() is not null && fits == (Index == 0));
        // The same-group mark is kept for units that fit, so one that fails the conditions is not
        // reported as a duplicate too.
        bool taken = fits && sameGroup && Bound<UnitSameGroupParam>() is not null;
        GameUtility.SetGameObjectActive(sameGroup, taken);
        // This must follow the main mark's own test, which may just have switched it on; the
        // same-group mark takes its place.
        if (taken) GameUtility.SetGameObjectActive(main, false);
    }
}
