namespace VIDA;

public class Json_GachaResult
{
    public Json_DropInfo[]? add;
    public Json_DropInfo[]? add_mail;
    public Json_GachaReceipt? receipt;
    public Json_PlayerData? player;
    public Json_Item[]? items;
    public Json_Unit[]? units;
    public Json_Mail[]? mails;
    public Json_Artifact[]? artifacts;

    /// <summary>1 while the player may still draw again, -1 for a summon that can't be redrawn.</summary>
    public int is_pending = -1;

    public int rest = -1;

    /// <summary>So many newcomers among the rarest make a result that is better kept than drawn again.</summary>
    public int enough;
    public JSON_TrophyProgress[]? trophyprogs;
    public JSON_TrophyProgress[]? bingoprogs;
    public Json_Item[]? runes;
    public int rune_storage_used;
    public Json_HotDealInfo[]? hot_deals;
    public Json_DropDisassembly? disassembly;
}

public class Json_GachaReceipt
{
    public string iname;
    public string type;
    public int val;
}

public class Json_DropDisassembly
{
    public Json_Item[]? items;
    public int gold;
}

public class Json_PendingGachaResponse
{
    public Json_DropInfo[]? add;
    public Json_DropInfo[]? add_mail;
    public Json_PendingGachaParam? gacha;
    public int rest;
    public int enough;
    public Json_DropDisassembly? disassembly;
}

public class Json_PendingGachaParam
{
    public string gname;
    public long time_begin;
    public long time_end;
}
