namespace VIDA;

/// <summary>A place for a unit on a map.</summary>
public class JSON_MapPartyUnit
{
    public string name = "";
    public string ai = "";
    public int x;
    public int y;
    public int dir;
    public int wait_e;
    public int wait_m;
    public int wait_exit;
    public int ct_calc;
    public int ct_val;
    public int fvoff;
    public int ai_type;
    public int ai_x;
    public int ai_y;
    public int ai_len;
    public string parent = "";
    public JSON_EventTrigger? trg;
    public UnitEntryTrigger[]? entries;
    public int entries_and;
}

/// <summary>The start charge of a party member who waits on the bench.</summary>
public sealed class JSON_MapPartySubCT
{
    public int ct_calc;
    public int ct_val;

    public void CopyTo(JSON_MapPartySubCT dst) => (dst.ct_calc, dst.ct_val) = (ct_calc, ct_val);
}
