using When = VIDA.EventScript.ScriptSequence.StartConditions;

namespace VIDA.Tests.Battle.Figures;

/// <summary>Whose deed, place or harm lets a scene begin in the middle of a battle.</summary>
public class StoryMomentTests : FigureTest
{
    private readonly TacticsUnitController hero, foe;

    public StoryMomentTests()
    {
        LoadMaster();
        (hero, foe) = (Fighter(EUnitSide.Player), Fighter(EUnitSide.Enemy));
    }

    [Theory]
    [InlineData("pall", "eall", "sall", true)]
    [InlineData("UN_ROVAN", "other", "SK_OTHER,SK_CUT", true)]
    [InlineData("pall", "eall", "SK_CU", false)]
    [InlineData("eall", "pall", "sall", false)]
    [InlineData("pall", "pall", "sall", false)]
    [InlineData("pall", "", "sall", false)]
    public void A_skill_counts_by_its_user_its_target_and_its_name(string user, string target, string skill, bool begins)
    {
        var cut = new SkillData();
        cut.Setup("SK_CUT", 1);
        var script = Script(new() { Trigger = When.UseSkill, UnitName = user, TargetUnit = target, TargetSkill = skill, SkillTiming = (int)EventScript.SkillTiming.AFTER });
        Assert.Null(script.OnUseSkill(EventScript.SkillTiming.BEFORE, hero, cut, [foe], true));
        Assert.Null(script.OnUseSkill(EventScript.SkillTiming.AFTER, hero, cut, [], true));
        Assert.Equal(begins, script.OnUseSkill(EventScript.SkillTiming.AFTER, hero, cut, [foe], true) is not null);
    }

    [Fact]
    public void A_place_counts_for_whoever_is_meant()
    {
        (hero.Unit!.x, hero.Unit.y, foe.Unit!.x, foe.Unit.y) = (4, 3, 4, 3);
        Assert.Null(Script(new() { Trigger = When.StandbyGrid, UnitName = "pall", GridXY = "4,3" }).OnStandbyGrid(foe, true));
        Assert.Null(Script(new() { Trigger = When.StandbyGrid, UnitName = "pall", GridXY = "3,4" }).OnStandbyGrid(hero, true));
        Assert.Null(Script(new() { Trigger = When.StandbyGrid, UnitName = "pall", GridXY = "4,3", IsFirstOnly = true }).OnStandbyGrid(hero, false));
        Assert.NotNull(Script(new() { Trigger = When.StandbyGrid, UnitName = "pall", GridXY = "4,3", IsFirstOnly = true }).OnStandbyGrid(hero, true));
    }

    [Fact]
    public void Harm_counts_by_its_element_or_its_ailment()
    {
        var wet = Script(new() { Trigger = When.RecvSkillElem, UnitName = "eall", SkillElem = (int)EElement.Water });
        Assert.Null(wet.OnRecvSkillElem(foe, EElement.Fire, true));
        Assert.Null(wet.OnRecvSkillElem(hero, EElement.Water, true));
        Assert.NotNull(wet.OnRecvSkillElem(foe, EElement.Water, true));

        var dazed = Script(new() { Trigger = When.RecvSkillCond, UnitName = "eall", SkillCond = (int)(EUnitCondition.Blindness | EUnitCondition.Sleep) });
        Assert.Null(dazed.OnRecvSkillCond(foe, EUnitCondition.Poison, true));
        Assert.NotNull(dazed.OnRecvSkillCond(foe, EUnitCondition.Sleep | EUnitCondition.Slow, true));
    }

    private static EventScript Script(EventScript.ScriptSequence scene) => new() { mSequences = [scene] };

    private static TacticsUnitController Fighter(EUnitSide side) => Figure(unit: Rovan(side));
}
