namespace VIDA;

/// <summary>Leads a battle that nobody watches. It follows the log as the scene does, without showing anything.</summary>
public sealed class BattleRun : IDisposable
{
    /// <summary>A turn takes a few commands; this many mean that the machine goes round in circles.</summary>
    private const int MostCommandsInTurn = 64;

    private int commands;

    /// <exception cref="InvalidOperationException">The engine refuses the start.</exception>
    public BattleRun(BattleStart start, bool recorded = false)
    {
        string why = "";
        Battle = start.Build(text => why = text) ?? throw new InvalidOperationException($"The start of {start.Quest} is refused. {why}");
        if (recorded) Battle.Recording = new BattleRecording(start);
        Battle.MapStart();
    }

    /// <summary>Leads a battle that is built, but not begun.</summary>
    public BattleRun(BattleCore battle)
    {
        Battle = battle;
        Battle.MapStart();
    }

    /// <summary>Tells of each record that the scene would play.</summary>
    public event Action<BattleLog>? Logged;

    public BattleCore Battle { get; }

    /// <summary>Begun so far, by both sides.</summary>
    public int Turns { get; private set; }

    public BattleCore.QuestResult Result { get; private set; } = BattleCore.QuestResult.Pending;

    /// <summary>Goes on until the acting unit waits for a command. False when the battle is over.</summary>
    public bool Advance()
    {
        while (Result == BattleCore.QuestResult.Pending)
        {
            if (Battle.Logs.Num == 0) throw new InvalidOperationException($"The log has run dry in turn {Turns}: a scene would wait for ever.");
            var log = Battle.Logs.Peek!;
            Battle.RemoveLog();
            Logged?.Invoke(log);
            if (Follow(log)) return true;
        }
        return false;
    }

    /// <summary>Lets the machine give the next command.</summary>
    public void LetMachineCommand()
    {
        if (++commands > MostCommandsInTurn) throw new InvalidOperationException($"Turn {Turns} of {Battle.CurrentUnit!.UnitName} does not end.");
        if (!Battle.ConditionalUnitEnd()) Battle.UpdateMapAI(false);
    }

    /// <summary>Lets the machine play both sides. Still pending when so many turns were not enough.</summary>
    public BattleCore.QuestResult FightOut(int mostTurns = 1000)
    {
        Battle.RequestAutoBattle = true;
        while (Advance() && Turns <= mostTurns) LetMachineCommand();
        return Result;
    }

    /// <summary>Brings the beaten party back, as a player can who pays for it.</summary>
    public void Continue()
    {
        Result = BattleCore.QuestResult.Pending;
        Battle.ContinueStart(Battle.BtlID, 0);
    }

    public void Dispose() => Battle.Release();

    // True when a command is due.
    private bool Follow(BattleLog log)
    {
        switch (log)
        {
            case LogUnitStart:
                (Turns, commands) = (Turns + 1, 0);
                Battle.UnitStart();
                break;
            case LogUnitEnd: Battle.UnitEnd(); break;
            case LogCastSkillStart: Battle.CastSkillStart(); break;
            case LogCastSkillEnd: Battle.CastSkillEnd(); break;
            case LogOrdealChangeNext: Battle.OrdealChangeNext(); break;
            case LogMapEnd when Battle.GetQuestRecord()!.result == BattleCore.QuestResult.Win && Battle.CheckNextMap():
                Battle.IncrementMap();
                Battle.MapStart();
                break;
            case LogMapEnd: Result = Battle.GetQuestRecord()!.result; break;
            case LogMapCommand:
            case LogMapMove when Battle.Logs.Num == 0:
                return Ask();
        }
        return false;
    }

    private bool Ask()
    {
        bool inTheAir = Battle.CurrentUnit!.IsJump;
        if (inTheAir) Battle.CommandWait(false);
        else Battle.NotifyMapCommand();
        return !inTheAir;
    }
}
