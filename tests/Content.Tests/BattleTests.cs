using VIDA;

namespace Content.Tests;

/// <summary>The battles of the world as two machines would fight them.</summary>
public sealed class BattleTests : IDisposable
{
    private const int FramesAtMost = 5000;
    private static readonly string[] Crew = ["UN_V2_RENN", "UN_V2_ELSPETH", "UN_V2_LINYA", "UN_V2_PELL"];

    private readonly List<string> errors = [];

    public BattleTests()
    {
        Application.IsPlaying = true;
        GameManager.Instance.mMasterParam = new MasterParam();
        GameManager.Instance.ReloadMasterDataWithLanguage(GameUtility.Lang_en, null);
        EngineLog.Received += Note;
    }

    public void Dispose() => EngineLog.Received -= Note;

    [Theory]
    [InlineData("QE_ST_01_01")]
    [InlineData("QE_ST_01_02")]
    [InlineData("QE_ST_01_03")]
    [InlineData("QE_ST_02_01")]
    [InlineData("QE_ST_02_02")]
    [InlineData("QE_ST_02_03")]
    [InlineData("QE_ST_03_01")]
    [InlineData("QE_ST_03_02")]
    [InlineData("QE_ST_03_03")]
    public void A_battle_ends_and_the_same_seed_ends_it_alike(string quest)
    {
        var first = Fight(quest, 7);
        Assert.Contains(first.Result, new[] { BattleCore.QuestResult.Win, BattleCore.QuestResult.Lose });
        Assert.Equal(first, Fight(quest, 7));
        Assert.Empty(errors);
    }

    [Fact]
    public void Strength_decides()
    {
        Assert.Equal(BattleCore.QuestResult.Win, Fight("QE_ST_01_01", 3, level: 60).Result);
        Assert.Equal(BattleCore.QuestResult.Lose, Fight("QE_ST_03_03", 3, level: 1).Result);
        Assert.Empty(errors);
    }

    private static (BattleCore.QuestResult Result, string Hp) Fight(string quest, int seed, int level = 10)
    {
        GameManager.Instance.Player.Deserialize(Crew.Select((iname, i) => Member(iname, i + 1, level)).ToArray());
        var battle = new BattleCore();
        var start = new Json_BtlInfo { qid = quest, seed = seed, key = "", units = [.. Crew.Select(static (_, i) => new Json_BtlUnit { iid = i + 1 })] };
        Assert.True(battle.Deserialize(quest, new Json_Battle { btlid = 1, btlinfo = start }, 0, null, null));
        battle.ArenaCalcStart();
        for (int i = 0; !battle.ArenaCalcStep(); i++) Assert.True(i < FramesAtMost, "the battle does not end");
        battle.ArenaCalcFinish();
        return (battle.ArenaCalcResult, string.Join(' ', battle.AllUnits.Select(static unit => $"{unit.UnitParam.iname}:{unit.CurrentStatus.param.hp}")));
    }

    private static Json_Unit Member(string iname, int id, int level)
    {
        var param = GameManager.Instance.MasterParam.GetUnitParam(iname);
        var unit = new UnitData();
        unit.Setup(iname, GameManager.Instance.MasterParam.GetUnitLevelExp(level), param.rare, 0, null, 1, param.element);
        var json = Jx.JSONParser.parseJSONObject<Json_Unit>(unit.Serialize());
        json.iid = id;
        return json;
    }

    private void Note(string text, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception) errors.Add(text + stack);
    }
}
