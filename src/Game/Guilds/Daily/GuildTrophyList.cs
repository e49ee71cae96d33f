/*
 * Plugs the guild's missions into the shared mission list. The overrides name the window's two
 * guild lists and the refresh pin, and choosing a row leads either to the reward or to the place
 * where the mission can be worked on. That second path runs from OnItemSelect through
 * SelectGotoShortCut to Follow, which turns the kind of the objective into a screen.
 */
namespace VIDA;

/// <summary>The list of the guild's missions.</summary>
public class GuildTrophyList : TrophyList
{
    protected override List<TrophyState>? TrophyDailyData => Trophy_Window?.TrophyGuildDailyData;
    protected override List<TrophyState>? TrophyEndedData => Trophy_Window?.TrophyGuildEndedData;
    protected override int WindowRefresh => TrophyWindow.PIN_REFRESH_GUILD;

    public override void OnItemSelect(GameObject plate)
    {
        if (DataSource.FindDataOfClass<TrophyParam>(plate, null) is not { } mission) return;
        if (GameManager.Instance.Player.GuildTrophyData.GetTrophyCounter(mission, true).IsClaimable) GotoReward(mission);
        else SelectGotoShortCut(mission);
    }

    protected override void SelectGotoShortCut(TrophyParam? trophy)
    {
        // Only the first objective decides where to go. A null mission, an empty list or an
        // objective of another class leads nowhere.
        if (trophy?.Objectives.FirstOrDefault() is GuildTrophyObjective goal) Shortcuts.Follow(goal);
    }
}

public sealed partial class MissionShortcuts
{
    public void Follow(GuildTrophyObjective goal)
    {
        // A type without a case does nothing, so a new condition type needs a line here before its
        // missions lead anywhere.
        switch (goal.type)
        {
            case GuildTrophyConditionTypes.winquest: GotoQuest(goal.sval?.FirstOrDefault()); break;
            // Here sval is a list, and the quests of its entries are joined into one sequence;
            // null counts as empty.
            case GuildTrophyConditionTypes.winquest_by_area: GotoQuests((goal.sval ?? []).SelectMany(QuestsIn)); break;
            case GuildTrophyConditionTypes.winquest_by_mode: GotoQuestMode(QuestParam.GetQuestDifficulties(goal.sval?.FirstOrDefault() ?? "")); break;
            case GuildTrophyConditionTypes.winevent: GotoEvents(null); break;
            case GuildTrophyConditionTypes.playcolo: GotoArena(); break;
            case GuildTrophyConditionTypes.playmulti: Go(MissionPlace.Multi, UnlockTargets.MultiPlay); break;
            case GuildTrophyConditionTypes.playduel: GotoDuel(); break;
            case GuildTrophyConditionTypes.adventure_quest_count: GotoAdventure(); break;
            case GuildTrophyConditionTypes.guild_attend or GuildTrophyConditionTypes.gvg_btl_exec or GuildTrophyConditionTypes.guildraid_attack:
                Go(MissionPlace.Guild, UnlockTargets.Guild);
                break;
        }
    }
}
