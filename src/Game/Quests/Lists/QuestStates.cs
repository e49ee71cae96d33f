namespace VIDA;

/// <summary>How far the player has come in a quest.</summary>
public enum QuestStates : byte
{
    New = 0,
    Challenged = 1,
    Cleared = 2,
}
