/*
 * Loads the master tables outside play mode and sets up a battle on the first map of each normal
 * story quest, then checks that every map has enough units on both sides and that the foes'
 * abilities exist in the master data.
 */
using VIDA;

namespace Content.Tests;

public sealed class StoryBattleTests
{
    [Fact]
    public void Every_battle_of_the_story_can_be_set_up_and_its_foes_know_their_tricks()
    {
        Application.IsPlaying = false;
        var hub = GameManager.Instance;
        hub.mMasterParam = new MasterParam();
        Assert.Null(hub.ReloadMasterData(new GameManager.MasterDataInBinary().Load(true, true)).Exception);
        var story = Array.FindAll(hub.Quests, static quest => quest.type == QuestTypes.Story && quest.difficulty == QuestDifficulties.Normal);
        Assert.Equal(14, story.Length);

        foreach (var quest in story)
        {
            var map = new BattleMap();
            Assert.True(map.Initialize(new BattleCore(), quest.map[0]), quest.iname);
            Assert.True(map.PartyUnitSettings!.Count >= 5 && map.NPCUnitSettings!.Count >= 3, quest.iname);
            // A foe whose abilities are null counts as having none, so it passes instead of
            // throwing.
            Assert.All(map.NPCUnitSettings!.SelectMany(static foe => foe.abilities ?? []), ability =>
                Assert.True(hub.MasterParam.ContainsAbilityID(ability.iname), ability.iname));
        }
        var leftover = new BattleMap();
        leftover.Initialize(new BattleCore(), hub.FindQuest("QE_ST_03_03")!.map[0]);
        // The pattern matches only a foe with exactly one ability, at rank 5.
        Assert.Contains(leftover.NPCUnitSettings!, static foe => foe.abilities is [{ iname: "AB_LEFTOVER_THE_LEFTOVER", rank: 5 }]);
    }
}
