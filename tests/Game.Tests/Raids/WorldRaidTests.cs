namespace VIDA.Tests.Raids;

public class WorldRaidTests : Data.DataTest
{
    [Theory]
    [InlineData(true, "A:0")]
    [InlineData(true, "A:0", "Last:5")]
    [InlineData(true)]
    [InlineData(false, "A:1", "Last:5")]
    [InlineData(false, "A:0", "Stranger:0")]
    public void The_last_boss_comes_out_once_all_others_are_beaten(bool isOut, params string[] bosses)
    {
        LoadMaster();
        GameManager.Instance.Deserialize(new Json_QuestList
        {
            worlds = [], areas = [], objectives = [], quests = [],
            WorldRaid = [new() { iname = "R", boss = [new() { boss_id = "A" }, new() { boss_id = "Last", is_last_boss = 1 }] }],
        });
        Assert.False(WorldRaidManager.IsChallengeLastBoss());

        new GameObject("room").Add<WorldRaidManager>().SetAllBossesData([.. bosses.Select(static boss => boss.Split(':')).Select(static boss =>
            new JSON_WorldRaidBossChallengedData { boss_iname = boss[0], current_hp = long.Parse(boss[1]) })]);

        Assert.Equal(isOut, WorldRaidManager.IsChallengeLastBoss());
    }
}
