namespace VIDA;

/// <summary>Steps, limits and redraws of a summon; each is absent where it doesn't apply.</summary>
public class Json_GachaExtParam
{
    public Json_GachaStepParam? step;
    public Json_GachaLimitParam? limit;
    public Json_GachaLimitCntParam? limit_cnt;
    public long next_reset_time;
    public Json_GachaRedrawParam? redraw;
}

public class Json_GachaStepParam
{
    public int index;
    public int num;
}

public class Json_GachaLimitParam
{
    public int num;
    public int stock;
}

public class Json_GachaLimitCntParam
{
    public int rest;
    public int num;
}

public class Json_GachaRedrawParam
{
    public int rest;
    public int num;
}
