namespace Server.Players;

internal sealed partial class PlayerState
{
    /// <summary>Matches won and lost, by their kind.</summary>
    public Single<Json_Versus> Matches { get; } = new("vs");
}
