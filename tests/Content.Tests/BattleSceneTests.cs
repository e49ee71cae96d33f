using VIDA;

namespace Content.Tests;

/// <summary>Battles as they are seen: everything that the log tells is played back by figures, from the first turn to the last.</summary>
public sealed class BattleSceneTests : IDisposable
{
    private const int FramesAtMost = 40_000;
    private static readonly string[] Crew = ["UN_V2_RENN", "UN_V2_ELSPETH", "UN_V2_LINYA", "UN_V2_PELL"];

    private readonly List<string> errors = [];
    private readonly Visitor visitor = new() { Patience = FramesAtMost };

    public BattleSceneTests()
    {
        GameLoop.Reset();
        Application.IsPlaying = true;
        SystemInstance.Instance.Ensure();
        visitor.Frames(1); // managers settle before they learn anything
        GameManager.Instance.mMasterParam = new MasterParam();
        GameManager.Instance.ReloadMasterDataWithLanguage(GameUtility.Lang_en, null);
        EngineLog.Received += Note;
    }

    public void Dispose()
    {
        EngineLog.Received -= Note;
        GameUtility.Config_UseAutoPlay.Value = false;
        GameLoop.Reset();
    }

    [Theory]
    [InlineData("QE_ST_01_01")]
    [InlineData("QE_ST_02_02")]
    [InlineData("QE_ST_03_03")]
    public void Machines_fight_a_battle_to_its_end_on_the_map(string quest)
    {
        var scene = Open(quest, level: 20, auto: true);
        Wait(scene, $"{quest} begins", () => scene.QuestStart);
        var battle = scene.Battle!;
        Assert.All(battle.Units.Where(static unit => unit is { IsEntry: true, IsSub: false, IsGimmick: false }), unit =>
        {
            var place = scene.CalcGridCenter(battle.GetUnitGridPosition(unit));
            Assert.True(Vector3.Distance(scene.FindUnitController(unit)!.Transform.Position, place) < 0.1f, $"{unit.UnitName} stands beside its cell");
        });
        Wait(scene, $"{quest} ends", () => battle.GetQuestResult() != BattleCore.QuestResult.Pending);
        Assert.True(scene.UnitStartCountTotal > 4);
        Assert.Empty(errors);
    }

    private void Wait(SceneBattle scene, string what, Func<bool> condition)
    {
        try
        {
            visitor.Until(what, condition);
        }
        catch (TimeoutException e)
        {
            throw new TimeoutException($"{e.Message} The scene stands in {scene.StateName}. {string.Join('\n', errors)}");
        }
    }

    private SceneBattle Open(string quest, int level, bool auto)
    {
        GameUtility.Config_UseAutoPlay.Value = auto;
        GameManager.Instance.Player.Deserialize(Crew.Select((iname, i) => BattleTests.Member(iname, i + 1, level)).ToArray());
        var load = SceneManager.LoadAsync("Battle")!;
        visitor.Until("The scene opens", () => load.IsDone);
        var start = new Json_BtlInfo { qid = quest, seed = 7, key = "", units = [.. Crew.Select(static (_, i) => new Json_BtlUnit { iid = i + 1 })] };
        SceneBattle.Instance!.StartQuest(quest, new Json_Battle { btlid = 1, btlinfo = start });
        return SceneBattle.Instance;
    }

    private void Note(string text, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception) errors.Add(text + stack);
    }
}
