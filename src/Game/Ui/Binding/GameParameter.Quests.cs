using static VIDA.ParameterTypes;

namespace VIDA;

// Quests: the bound one, the chosen one or the one being played.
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
        Quest(QUEST_DIFFICULTY, static (p, quest) => p.SetImageIndex(quest.difficulty switch
        {
            QuestDifficulties.Extra => 2,
            QuestDifficulties.Elite => 1,
            _ => 0,
        }));
        Quest(QUEST_CHALLENGE_NUM, static (p, quest) => p.SetTextValue(quest.GetChallangeCount()));
        Quest(QUEST_CHALLENGE_MAX, static (p, quest) => p.SetTextValue(quest.GetChallangeLimit()));
        Quest(QUEST_RESET_NUM, static (p, quest) => p.SetTextValue(quest.dailyReset));

        t.Add(QUEST_BONUSOBJECTIVE, static p => p.GetObjective(), static (p, objective) =>
            p.SetTextValue(GameUtility.ComposeQuestBonusObjectiveText(objective)));
        t.Add(QUEST_BONUSOBJECTIVE_STATE, static p => p.GetObjective(), static (p, _) =>
            p.SetState("state", p.GetQuestParam()!.IsMissionClear(p.Index) ? 1 : 0));

        void Quest(ParameterTypes type, Action<GameParameter, QuestParam> show) => t.Add(type, static p => p.GetQuestParam(), show);
    }

    private QuestBonusObjective? GetObjective() => GetQuestParam()?.bonusObjective is { } all && (uint)Index < all.Length ? all[Index] : null;

    private string NameOf(QuestParam quest) =>
        (QuestInstanceTypes)InstanceType == QuestInstanceTypes.Playing && quest.IsGuildRaid &&
        GlobalVars.CurrentBattleType == GuildRaidBattleType.Mock
            ? $"{quest.name}({LocalizedText.Get("sys.GUILDRAID_SWITCH_BATTALETEST")})"
            : quest.name;
}
