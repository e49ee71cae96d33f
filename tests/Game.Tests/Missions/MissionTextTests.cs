/*
 * Checks the wording of quest missions, first the text key that a type and its parameter lead to,
 * then whole sentences made from a small table. Keys come back with the prefix "sys.", while the
 * table named sys lists them without it.
 */
namespace VIDA.Tests;

public sealed class MissionTextTests : GameTest
{
    /// <summary>
    /// A skill count of "0" has a key of its own; "x" is no number and falls back to the general
    /// one. The type 200 has no name and gives its bare number.
    /// </summary>
    [Theory]
    [InlineData(EMissionType.MaxSkillCount, "0", "sys.BONUS_NOSKILL")]
    [InlineData(EMissionType.MaxSkillCount, "x", "sys.BONUS_MAXSKILLCOUNT")]
    [InlineData(EMissionType.DefeatOne_LimitedUnitID_MainOnly, "", "sys.BONUS_DEFEATONE_LIMITUNIT_MAINONLY")]
    [InlineData((EMissionType)200, "", "200")]
    public void Each_kind_has_its_key(EMissionType type, string parameter, string key) =>
        Assert.Equal(key, GameUtility.GetQuestMissionTextID(new() { Type = type, TypeParam = parameter }));

    [Fact]
    public void Sentences_name_what_the_mission_is_about()
    {
        LocalizedText.Tables.Add(new TextTable("sys")
        {
            Items =
            {
                ["BONUS_LIMITELEMENT"] = "Only {0}", ["UNIT_ELEMENT_1"] = "Fire", ["UNIT_ELEMENT_2"] = "Water",
                ["BONUS_KILLSTREAK"] = "Defeat {0}", ["BONUS_KILLSTREAK_PROGRESS_NG"] = "{0} so far",
                ["BONUS_TARGETKILLSTREAK"] = "{0} × {1}",
            },
        });
        // Elements may be named in any case or by number, but a single unknown one empties the
        // sentence.
        Assert.Equal("Only Fire, Water", Say(EMissionType.LimitedUnitElement, "fire,2"));
        Assert.Equal("", Say(EMissionType.LimitedUnitElement, "Fire,Soup"));
        Assert.Equal("Defeat 5", Say(EMissionType.Killstreak, "5"));
        Assert.Equal("2 so far", GameUtility.ComposeQuestMissionProgressText(new() { Type = EMissionType.Killstreak, TypeParam = "5" }, 2, false));
        // An unknown unit and a missing count still give a sentence, with X's in both holes.
        Assert.Equal("XXXX × X", Say(EMissionType.TargetKillstreak, "UN_NOBODY"));
        Assert.Equal("", Say(EMissionType.KillTargetEnemy, "a,b,c"));
        // Bad parameters do not throw; the calls above report two errors in all.
        Assert.Equal(2, Errors.Count());
    }

    private static string Say(EMissionType type, string parameter) =>
        GameUtility.ComposeQuestBonusObjectiveText(new() { Type = type, TypeParam = parameter });
}
