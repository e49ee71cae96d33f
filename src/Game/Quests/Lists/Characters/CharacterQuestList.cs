/*
 * Lists the units, or the pairs, who have quests of their own, and puts the chosen one in
 * GlobalVars. An input pin builds the entries; Show filters them, fills the rows, fires
 * PIN_ID_REFRESHED and then chooses an entry itself, which fires a second pin for a character or a
 * pair. CharacterQuestData gets its quests from the static methods here, so the two types call
 * each other. CharacterQuestController picks which of the two lists is wanted, from a tab name
 * kept in a flow variable.
 */
using Status = VIDA.CharacterQuestData.EStatus;

namespace VIDA;

/// <summary>Everybody who has quests of their own, or the pairs who have.</summary>
[Pin(PIN_ID_REFRESH_CHARA, "Characters", PinTypes.Input, 0)]
[Pin(PIN_ID_REFRESH_COLLABO, "Pairs", PinTypes.Input, 1)]
[Pin(PIN_ID_REFRESHED, "Refreshed", PinTypes.Output, 10)]
[Pin(PIN_ID_CHARA_SELECTED, "Character chosen", PinTypes.Output, 11)]
[Pin(PIN_ID_COLLABO_REFRESHED, "Pair chosen", PinTypes.Output, 12)]
[Pin(PIN_ID_SORT_CHANGE, "Filter changed", PinTypes.Output, 13)]
public class CharacterQuestList : Screen
{
    public const int PIN_ID_REFRESH_CHARA = 0, PIN_ID_REFRESH_COLLABO = 1, PIN_ID_REFRESHED = 10, PIN_ID_CHARA_SELECTED = 11;
    public const int PIN_ID_COLLABO_REFRESHED = 12, PIN_ID_SORT_CHANGE = 13;

    public GameObject? ItemTemplate;

    /// <summary>One for each filter.</summary>
    public Toggle[] Filters = [];

    /// <summary>
    /// The position of the toggle that is on, so Filters must stand in the order of EFilter; ALL
    /// until one is tapped.
    /// </summary>
    private EFilter mFilter;

    public enum EFilter
    {
        ALL = 0,
        Unlock = 1,
        Lock = 2,
        Complete = 3,
    }

    public static List<(QuestParam Quest, bool IsAvailable)> GetCharacterQuests(UnitData unit)
    {
        unit.FindCharacterQuestParams();
        // A cleared episode can be played in any case; another one must be available and have its
        // parent unlocked. No episode list gives an empty result.
        return [.. (unit.GetCharaEpisodeList() ?? []).Select(episode =>
            (episode.Param, episode.IsAvailable && unit.IsChQuestParentUnlocked(episode.Param) || episode.Param.state == QuestStates.Cleared))];
    }

    public static List<(QuestParam Quest, bool IsAvailable)> GetCollaboSkillQuests(UnitData unit1, UnitData unit2)
    {
        // Only lessons that unit1 learns with unit2 as partner are searched, so the order of the
        // two matters.
        var lesson = (Hub.MasterParam.mCollaboSkillParam ?? []).Where(skill => skill.UnitIname == unit1.UnitID).SelectMany(static skill => skill.LearnSkillLists)
            .FirstOrDefault(learn => learn.PartnerUnitIname == unit2.UnitID);
        // The quest of the lesson only leads to its chapter; all quests of that chapter are then
        // listed. Without a lesson the chapter is null and the check below keeps the list empty,
        // where quests without a chapter would otherwise match.
        string? chapter = Hub.FindQuest(lesson?.QuestIname)?.ChapterID;
        // Unlike a character's quests, a cleared quest of a pair counts as not available. The
        // entry conditions are tested for unit1 alone.
        return [.. Hub.mQuests.Where(quest => chapter is not null && quest.ChapterID == chapter).Select(quest =>
            (quest, Hub.Player.IsQuestAvailable(quest) && quest.state != QuestStates.Cleared && quest.IsEntryQuestConditionCh(unit1, out _)))];
    }

    /// <summary>The units that have a quest within the player's reach.</summary>
    public static List<UnitParam> GetCharacterQuestList() =>
    [
        .. Hub.Player.AvailableQuests.Where(static quest => quest.type == QuestTypes.Character && !string.IsNullOrEmpty(quest.ChapterID))
            .Select(static quest => quest.ChapterID).Distinct().Where(Hub.MasterParam.ContainsUnitID).Select(static id => Hub.MasterParam.GetUnitParam(id)),
    ];

    public override void Activated(int pinID)
    {
        if (pinID == PIN_ID_REFRESH_CHARA) RefreshCharaData();
        if (pinID == PIN_ID_REFRESH_COLLABO) RefreshCollaboData();
    }

    protected override void Awake()
    {
        foreach (var (i, filter) in Filters.Index())
            filter.Changed.Add(on =>
            {
                if (!on) return;
                mFilter = (EFilter)i;
                // The filter is only stored here; the rows change when a refresh pin comes in.
                Fire(PIN_ID_SORT_CHANGE);
            });
    }

    /// <summary>Whose quests came last is first.</summary>
    private void RefreshCharaData() => Show(Enumerable.Reverse(GetCharacterQuestList()).Select(static unit => new CharacterQuestData(unit)));

    private void RefreshCollaboData() => Show(CollaboSkillParam.GetPairLists().Select(static pair => new CharacterQuestData(pair.UnitParam1, pair.UnitParam2)));

    /// <summary>Whoever was chosen last stays so; else it is the first who has something to tell.</summary>
    private void Show(IEnumerable<CharacterQuestData> entries)
    {
        // The spread runs Passes here and now, once for each entry, so the statuses are set before
        // the rows are drawn and searched.
        List<CharacterQuestData> shown = [.. entries.Where(Passes)];
        ItemTemplate.Choices(shown, OnItemSelect);
        Fire(PIN_ID_REFRESHED);
        // Runs after the refreshed pin, so listeners hear of the list first and of the choice
        // second. If all entries are locked, nothing is chosen and the former choice stays in
        // GlobalVars.
        if ((shown.Find(static entry => !entry.IsLock && IsChosen(entry)) ?? shown.Find(static entry => !entry.IsLock)) is { } first) OnItemSelect(first);
    }

    /// <summary>
    /// A pair matches only if both units agree in the same order; a character is matched by the
    /// unique ID of the owned unit.
    /// </summary>
    private static bool IsChosen(CharacterQuestData entry) => entry.GetPairUnit() is { } pair
        ? GlobalVars.SelectedCollaboSkillPair is { } chosen && chosen.UnitParam1 == pair.UnitParam1 && chosen.UnitParam2 == pair.UnitParam2
        : entry.unitData1?.UniqueID == GlobalVars.PreBattleUnitUniqueID;

    /// <summary>
    /// Also brings the entry's status up to date, even when the filter lets everything through.
    /// </summary>
    private bool Passes(CharacterQuestData entry)
    {
        entry.unitData1?.FindCharacterQuestParams();
        entry.UpdateStatus();
        return mFilter switch
        {
            EFilter.Unlock => entry.Status is Status.New or Status.Challenged,
            EFilter.Lock => entry.IsLock,
            EFilter.Complete => entry.Status == Status.Complete,
            _ => true,
        };
    }

    private void OnItemSelect(CharacterQuestData entry)
    {
        // Past this point the first unit is surely owned, because an entry without it has the
        // status Lock; the lines below rely on that.
        if (entry.IsLock) return;
        // Compares by reference, so only the row made from this very entry is marked.
        foreach (var row in ItemTemplate.Copies())
            GameUtility.SetGameObjectActive(row.Get<CharacterQuestEntry>()?.Chosen, DataSource.FindDataOfClass<CharacterQuestData>(row, null) == entry);
        GlobalVars.SelectedUnitUniqueID.Set(entry.unitData1!.UniqueID);
        // IsChosen reads this after the next refresh to find the same character again.
        GlobalVars.PreBattleUnitUniqueID.Set(entry.unitData1.UniqueID);
        // Choosing a character leaves the last pair alone, so the list of pairs can still find it.
        if (entry.GetPairUnit() is { } pair) GlobalVars.SelectedCollaboSkillPair = pair;
        Fire(entry.HasPairUnit ? PIN_ID_COLLABO_REFRESHED : PIN_ID_CHARA_SELECTED);
    }
}

/// <summary>Remembers whether the player looked at characters or at pairs.</summary>
[Pin(PIN_ID_START, "Start", PinTypes.Input, 0)]
[Pin(PIN_ID_START_RESTORE, "Back from a battle", PinTypes.Input, 1)]
[Pin(PIN_ID_START_MISSION, "From a mission", PinTypes.Input, 2)]
[Pin(PIN_ID_REFRESH, "Refresh", PinTypes.Input, 3)]
[Pin(PIN_ID_CHARA, "Characters", PinTypes.Output, 10)]
[Pin(PIN_ID_COLLABO, "Pairs", PinTypes.Output, 11)]
[Pin(PIN_ID_CHARA_RESTORE_OR_MISSION, "The character again", PinTypes.Output, 12)]
[Pin(PIN_ID_COLLABO_RESTORE_OR_MISSION, "The pair again", PinTypes.Output, 13)]
public class CharacterQuestController : Screen
{
    public const int PIN_ID_START = 0, PIN_ID_START_RESTORE = 1, PIN_ID_START_MISSION = 2, PIN_ID_REFRESH = 3, PIN_ID_CHARA = 10, PIN_ID_COLLABO = 11;
    public const int PIN_ID_CHARA_RESTORE_OR_MISSION = 12, PIN_ID_COLLABO_RESTORE_OR_MISSION = 13;
    /// <summary>
    /// Only the value for characters is written in this class; the one for pairs is just read.
    /// </summary>
    public const string VARIABLE_KEY = "CHARA_QUEST_TYPE", VARIABLE_VALUE_CHARA = "CHARA", VARIABLE_VALUE_COLLABO = "COLLABO";

    public override void Activated(int pinID)
    {
        string? tab = FlowNode_Variable.Get(VARIABLE_KEY);
        // A start goes back to characters whatever was stored, and so does each pin while nothing
        // is stored.
        if (pinID == PIN_ID_START || string.IsNullOrEmpty(tab))
        {
            FlowNode_Variable.Set(VARIABLE_KEY, VARIABLE_VALUE_CHARA);
            Fire(PIN_ID_CHARA);
        }
        else if (tab == VARIABLE_VALUE_CHARA) Fire(pinID == PIN_ID_REFRESH ? PIN_ID_CHARA : PIN_ID_CHARA_RESTORE_OR_MISSION);
        else if (tab == VARIABLE_VALUE_COLLABO) Fire(pinID == PIN_ID_REFRESH ? PIN_ID_COLLABO : PIN_ID_COLLABO_RESTORE_OR_MISSION);
    }
}
