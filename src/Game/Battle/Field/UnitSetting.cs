namespace VIDA;

/// <summary>Where and how a unit starts on a map.</summary>
public class UnitSetting
{
    public string uniqname;
    public string ai;
    public IntVector2 pos;
    public int dir;
    public int side;
    public int waitEntryClock;
    public int waitMoveTurn;
    public int waitExitTurn;
    public eMapUnitCtCalcType startCtCalc;
    public int startCtVal;
    public bool DisableFirceVoice;
    public AIActionType ai_type;
    public IntVector2 ai_pos;
    public int ai_len;
    public EventTrigger? trigger;
    public List<UnitEntryTrigger>? entries;
    public int entries_and;
    public string parent;

    public UnitSetting()
    {
    }

    public UnitSetting(JSON_MapPartyUnit json)
    {
        uniqname = json.name;
        ai = json.ai;
        pos = new IntVector2 { x = json.x, y = json.y };
        dir = json.dir;
        waitEntryClock = json.wait_e;
        waitMoveTurn = json.wait_m;
        waitExitTurn = json.wait_exit;
        startCtCalc = (eMapUnitCtCalcType)json.ct_calc;
        startCtVal = json.ct_val;
        DisableFirceVoice = json.fvoff != 0;
        ai_type = (AIActionType)json.ai_type;
        ai_pos = new IntVector2 { x = json.ai_x, y = json.ai_y };
        ai_len = json.ai_len;
        parent = json.parent;
        if (json.trg is not null)
        {
            trigger = new EventTrigger();
            trigger.Deserialize(json.trg);
        }
        if (json.entries is { Length: > 0 }) (entries, entries_and) = ([.. json.entries], json.entries_and);
    }

    /// <summary>The place of an arena opponent: on the other side, and there from the start.</summary>
    public static UnitSetting ForArena(JSON_MapPartyUnit json) =>
        new(json) { side = (int)EUnitSide.Enemy, ai_type = AIActionType.None, entries = null, entries_and = 0 };
}

public sealed class UnitSubSetting(JSON_MapPartySubCT json)
{
    public eMapUnitCtCalcType startCtCalc = (eMapUnitCtCalcType)json.ct_calc;
    public int startCtVal = json.ct_val;
}
