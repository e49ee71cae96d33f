namespace VIDA;

/// <summary>A battle that is over, as its kind needs it to tell the server.</summary>
/// <param name="Trophies">The progress of missions that travels with the request.</param>
/// <param name="Bingo">The same for the handbook.</param>
public sealed record BattleEnd(SceneBattle Scene, BtlResultTypes Result, string Trophies, string Bingo)
{
    public BattleCore Battle => Scene.Battle!;
    public QuestParam Quest => Scene.CurrentQuest!;
    public BattleCore.Record Record => Battle.GetQuestRecord()!;
    public long Id => Battle.BtlID;

    /// <summary>A number for each mission, 1 where the flag is set.</summary>
    public int[] Missions(int flags) => [.. Enumerable.Range(0, Record.bonusCount).Select(i => flags >> i & 1)];
}
