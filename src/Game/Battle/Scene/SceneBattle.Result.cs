namespace VIDA;

/// <summary>The end of a battle: its result is kept for the result screen, told to the server, and the scene is left.</summary>
public partial class SceneBattle
{
    /// <summary>What the result screen asks for when it closes.</summary>
    public enum ExitRequests
    {
        None = 0,
        End = 1,
        Restart = 2,
    }

    [NonSerialized] public ExitRequests ExitRequest;

    /// <summary>A unit that came with the first clear, if any.</summary>
    [NonSerialized] public string? FirstClearItemId;
    internal QuestResultData? mSavedResult;

    /// <summary>Set once the server has answered, or there was nobody to ask.</summary>
    internal bool mQuestResultSent;

    public QuestResultData? ResultData => mSavedResult;
    public bool IsGetFirstClearItem => !string.IsNullOrEmpty(FirstClearItemId);

    public void SaveResult() => throw new NotImplementedException();

    /// <summary>Tells the server how the battle ended, once.</summary>
    public void SubmitResult() => throw new NotImplementedException();

    /// <summary>Leaves the battle at once; what was achieved so far is told to the server.</summary>
    public void ForceEndQuest() => throw new NotImplementedException();
    public void ForceEndQuestInArena() => throw new NotImplementedException();
    public bool ForceEndQuestInGvG() => throw new NotImplementedException();

    /// <summary>Stops the battle's time. Who asked for it has to give it back; it runs again when nobody holds it.</summary>
    public void Pause(bool flag) => throw new NotImplementedException();
    public bool IsPause() => throw new NotImplementedException();

    /// <summary>The story speaks before the result shows, if it has something to say.</summary>
    public void TriggerWinEvent() => throw new NotImplementedException();
    public void EndMultiPlayer() => throw new NotImplementedException();
    public void ExitScene() => throw new NotImplementedException();
    public void CleanUpMultiPlay() => throw new NotImplementedException();
}
