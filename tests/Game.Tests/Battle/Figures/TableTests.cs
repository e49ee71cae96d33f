namespace VIDA.Tests.Battle.Figures;

/// <summary>The tables that say what figures are made of and how they perform.</summary>
public class TableTests : FigureTest
{
    private const string Parts = "HEAD\tHAIR\tHEAD_ATTACHMENT\tBODY\tBODY_TEXTURE\tBODY_ATTACHMENT\tHAIR_COLOR2";

    [Fact]
    public void CharactersHaveTheirJobsInOrder()
    {
        LayTable("Data/CHDB", $"JOB\tID\t{Parts}\tHAIR_COLOR1\tMOVABLE\tIS_JOB_STEP",
            "none\ta\th\th\t\tb0\t\t\t1,2\t255,128,0\t0\t2", "none\tb\th\th\t\tb\t\t\t\t\tx", "", "cook\ta\th\th\t\tb1\t\t\t\t1,2,3,4\tx\t");
        var a = CharacterDB.FindCharacter("a")!;
        Assert.Equal(["none", "cook"], a.Jobs.Select(static job => job.JobID));
        Assert.Equal((new Color32(255, 128, 0), default, false, true), (a.Jobs[0].HairColor0, a.Jobs[0].HairColor1, a.Jobs[0].Movable, a.Jobs[0].IsJobStep));
        Assert.Equal((new Color32(1, 2, 3, 4), true, false), (a.Jobs[1].HairColor0, a.Jobs[1].Movable, a.Jobs[1].IsJobStep));
        Assert.Equal(["b0", "b1", "b0"], new[] { null, "cook", "nurse" }.Select(static job => CharacterDB.FindCharacter("a", job)!.BodyName));
        Assert.Null(CharacterDB.FindCharacter("c"));
    }

    [Fact]
    public void ABrokenLineLosesNothingBeforeIt()
    {
        LayTable("Data/CHDB", $"ID\tJOB\t{Parts}\tHAIR_COLOR1", "a\tnone\th\th\t\tb\t\t\t\t", "b\tnone");
        Assert.NotNull(CharacterDB.FindCharacter("a"));
        Assert.Null(CharacterDB.FindCharacter("b"));
        Assert.Single(Errors);
    }

    [Fact]
    public void SequencesAreFoundByMotion()
    {
        LayTable("SkillSeq/SKILLSEQ", "ID\tSKILL\tTYPE\tSKILLCAM\tENDLENGTH", "slash\tfirst\tMelee\t2\t0.4", "slash\tsecond\tMelee\t0\t", "lone", "\tx\tMelee\t\t",
            "ray\tbeam\tRangedRayNoMovCmr\ttrue\tx");
        var slash = SkillSequence.FindSequence("slash")!;
        Assert.Equal((new SkillSequence.AnimationSettings("first", true), 0.4f, false), (slash.SkillAnimation, slash.EndLength, slash.IsRanged));
        var ray = SkillSequence.FindSequence("ray")!;
        Assert.Equal((new SkillSequence.AnimationSettings("beam", false), 0f, true), (ray.SkillAnimation, ray.EndLength, ray.IsRay));
        Assert.Null(SkillSequence.FindSequence("lone"));
    }

    [Fact]
    public void ConditionsAreReadByNameInAnyCase()
    {
        var table = new BadStatusEffects.BadStatusEffectParam();
        table.Parse("COLOR\tID\tEFFECT\n255,0,0\tpoison\tgreen\n\tnonsense\t\nred\tStone\t\n");
        Assert.Equal([EUnitCondition.Poison, EUnitCondition.Stone], table.effects.Select(static e => e.Key));
        Assert.Equal([Color.Red, Color.Clear], table.effects.Select(static e => e.BlendColor));
    }

    public override void Dispose()
    {
        CharacterDB.UnloadAll();
        SkillSequence.UnloadAll();
        base.Dispose();
    }

    private static void LayTable(string path, params string[] lines)
    {
        Resources.Lay(path, new TextAsset { Bytes = System.Text.Encoding.UTF8.GetBytes(string.Join('\n', lines)) });
        CharacterDB.UnloadAll();
        SkillSequence.UnloadAll();
    }
}
