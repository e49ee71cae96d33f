/*
 * Puts questions to FlowNode_Condition and checks the answers against the player, the selected
 * quest and the borrowed unit. The first test goes through the node's pins, with Recorder noting
 * which one fires; the others call Test through Ask. Much of what is asked about is global, so
 * tests set it, ask, and clear what would mislead the next one. The last conditions, on level,
 * gold and items, are checked through classes of their own.
 */
using Conditions = VIDA.FlowNode_Condition.Conditions;

namespace VIDA.Tests.Data;

public class ConditionTests : DataTest
{
    /// <summary>
    /// Recorder's list is static, so what earlier tests left in it must go first.
    /// </summary>
    public ConditionTests() => Recorder.Seen.Clear();

    /// <summary>
    /// The first number is the pin that fired: 1 for yes, 2 for no.
    /// </summary>
    [Theory]
    [InlineData(Conditions.GET_ARENA_REWARD, "1:1")]
    [InlineData(Conditions.Ulmy_IS_MOL_BUILD, "2:1")]
    [InlineData((Conditions)150, "2:1")]
    [InlineData(Conditions.QUEST_ISARENA, "2:1")]
    public void An_answer_leaves_by_its_pin(Conditions question, string expected)
    {
        var node = Graphs.Node<FlowNode_Condition>(1, 2);
        node.Condition = question;
        // Two activations follow, but one answer is expected: a pin that isn't the node's input
        // must stay silent.
        node.Activate(100);
        node.Activate(1);
        Assert.Equal([expected], Recorder.Seen);
    }

    [Theory]
    [InlineData(Conditions.Ulmy_LANGUAGE)]
    [InlineData(Conditions.DIFFERENT_VERSION)]
    public void Some_questions_are_answered_yes_only_once(Conditions question)
    {
        GameUtility.ForceLanguageSelection = true;
        // Asking changes the state: the first yes uses the occasion up.
        Assert.True(Ask(question));
        Assert.False(Ask(question));
        GameUtility.ForceLanguageSelection = false;
    }

    [Theory]
    [InlineData(Conditions.IS_NOT_ENOUGH_SUPPORT_COST, 0, "stranger", false)]
    [InlineData(Conditions.IS_NOT_ENOUGH_SUPPORT_COST, 1, "stranger", true)]
    [InlineData(Conditions.QUEST_NEEDFRIENDREQUEST, 0, "stranger", true)]
    [InlineData(Conditions.QUEST_NEEDFRIENDREQUEST, 0, "known", false)]
    public void A_borrowed_unit_is_asked_about(Conditions question, int costAboveGold, string owner, bool expected)
    {
        // Without a borrowed unit both questions are answered no.
        Assert.False(Ask(question));
        Player.Friends.Add(new FriendData { FUID = "known" });
        // A cost equal to the player's gold can still be paid; one more can't.
        GlobalVars.SelectedSupport.Set(new SupportData { FUID = owner, Cost = Player.Gold + costAboveGold });
        bool answer = Ask(question);
        // Cleared ahead of the assertion, so that a failure doesn't leave the unit to later tests.
        GlobalVars.SelectedSupport.Set(null);
        Assert.Equal(expected, answer);
    }

    [Fact]
    public void Every_party_needs_a_leader()
    {
        Player.Partys.Clear();
        // With no parties at all there is none without a leader, so the answer is yes.
        Assert.True(Ask(Conditions.PARTY_LEADEREXIST));
        Player.Partys.AddRange([new PartyData(PlayerPartyTypes.Normal), new PartyData(PlayerPartyTypes.Event)]);
        // Slot 0 is the leader's. The second party still lacks one, and that alone makes the
        // answer no.
        Player.Partys[0].SetUnitUniqueID(0, 7);
        Assert.False(Ask(Conditions.PARTY_LEADEREXIST));
        Player.Partys[1].SetUnitUniqueID(0, 7);
        Assert.True(Ask(Conditions.PARTY_LEADEREXIST));
    }

    [Fact]
    public void Returning_after_a_day_without_a_linked_account_is_noticed()
    {
        Player.TutorialFlags = 1;
        // Without a saved login there is nothing to return from. After that the limit lies between
        // 23 and 25 hours.
        Assert.False(Ask(Conditions.Ulmy_CHECK_ACCOUNT_LINK));
        PlayerPrefsUtility.SetString("LastLoginTime", TimeManager.DeviceTime.AddHours(-25).ToString("O"));
        Assert.True(Ask(Conditions.Ulmy_CHECK_ACCOUNT_LINK));
        PlayerPrefsUtility.SetString("LastLoginTime", TimeManager.DeviceTime.AddHours(-23).ToString("O"));
        Assert.False(Ask(Conditions.Ulmy_CHECK_ACCOUNT_LINK));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(100, true)]
    public void What_low_levels_may_not_see_is_hidden(int experience, bool visible)
    {
        // The level table of DataTest asks for 100 experience at level 2, so 0 stays at level 1
        // and 100 just reaches the box's level.
        LoadMaster();
        Player.Deserialize(new Json_PlayerData { exp = experience, gold = 100 });
        var box = new GameObject("Box");
        box.Add<SwitchByConditions>().lv = 2;
        // The box is switched when a frame runs, not when lv is set.
        Frame();
        Assert.Equal(visible, box.Active);
        Assert.True(new ConditionsResult_HasGold(100).isClear);
        Assert.False(new ConditionsResult_HasGold(101).isClear);
        // Needing none of an unknown item is fulfilled, but an empty list of items is not, even at
        // 0.
        Assert.True(new ConditionsResult_HasItem("NOTHING", 0).isClear);
        Assert.False(new ConditionsResult_HasItem((string[])[], 0).isClear);
    }

    [Fact]
    public void The_selected_quest_is_asked_about_its_missions()
    {
        Assert.False(Ask(Conditions.TOWER_QUEST_HAVE_MISSION));
        GameManager.Instance.Deserialize(new Json_QuestList
        {
            quests = [new JSON_QuestParam { iname = "QE_ROOF", area = "" }],
        });
        GlobalVars.SelectedQuestID = "QE_ROOF";
        // The quest is known now but has no bonus objective, so the answer is still no.
        Assert.False(Ask(Conditions.TOWER_QUEST_HAVE_MISSION));
        GameManager.Instance.FindQuest("QE_ROOF")!.bonusObjective = [new QuestBonusObjective()];
        Assert.True(Ask(Conditions.TOWER_QUEST_HAVE_MISSION));
        Assert.True(Ask(Conditions.QUEST_IS_HAVE_MISSION));
        GlobalVars.SelectedQuestID = null;
    }

    /// <summary>
    /// Takes a new node for each question, so whatever is remembered from one call to the next lies
    /// outside the node.
    /// </summary>
    private static bool Ask(Conditions question)
    {
        var node = new GameObject("Question").Add<FlowNode_Condition>();
        node.Condition = question;
        return node.Test();
    }
}
