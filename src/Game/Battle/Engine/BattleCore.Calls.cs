namespace VIDA;

/// <summary>
/// The doors of the engine. Whatever changes a battle comes through one of them, so that it can be written down, and so that a
/// debug build can tell when something else has changed it in between.
/// </summary>
public sealed partial class BattleCore
{
#if DEBUG
    private const bool IsGuarded = true;
#else
    private const bool IsGuarded = false;
#endif

    private int mCallDepth;
    private BattleSnapshot? mAsLeft;

    /// <summary>The battle that this thread fights. Units, traps and weather ask it about the field.</summary>
    [field: ThreadStatic]
    public static BattleCore? Current { get; private set; }

    /// <summary>Takes down every command from now on. It is dropped when something happens that can't be played again.</summary>
    public BattleRecording? Recording { get; set; }

    /// <summary>Whoever shows this battle. It hears what the log doesn't tell; no rule depends on it.</summary>
    internal BattleAudience Audience { get; set; } = new();

    /// <summary>Lets the caller change the battle by hand until the answer is disposed of, as a story or a saved battle has to.</summary>
    public Call Change()
    {
        if (mCallDepth == 0) Recording = null;
        return Enter(null);
    }

    private Call Enter(BattleCommand? command)
    {
        if (mCallDepth++ > 0) return new Call(this, null);
        Current = this;
        if (mAsLeft?.FirstDifference(BattleSnapshot.Of(this)) is { } change) DebugUtility.LogError($"The battle was changed from outside its engine. {change}");
        if (command is not { Step: BattleStep.TryCell }) mBeforeTrials = null;
        if (command is { } given) Recording?.Note(given, this);
        return new Call(this, command?.Step);
    }

    private void Leave(BattleStep? step)
    {
        if (--mCallDepth > 0) return;
        if (step is { } taken) Recording?.NoteResult(taken, this);
        mAsLeft = IsGuarded ? BattleSnapshot.Of(this) : null;
    }

    public readonly struct Call(BattleCore battle, BattleStep? step) : IDisposable
    {
        public void Dispose() => battle.Leave(step);
    }
}
