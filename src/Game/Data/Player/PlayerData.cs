namespace VIDA;

/// <summary>
/// The signed-in player as the server last told it. What screens change here between two answers is provisional: the next
/// answer that carries the same state replaces it.
/// </summary>
public partial class PlayerData
{
}
