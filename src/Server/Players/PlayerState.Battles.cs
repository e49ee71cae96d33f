namespace Server.Players;

internal sealed partial class PlayerState
{
    /// <summary>How far the player came in each quest.</summary>
    public Section<JSON_QuestProgress> Quests { get; } = new("quests", static quest => quest.i);

    /// <summary>The battle that was begun and has not ended.</summary>
    public Single<Json_Battle> Battle { get; } = new("_battle");
}
