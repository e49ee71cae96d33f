namespace VIDA;

/// <summary>The guild's buildings, each of which leads to the screen for what it takes.</summary>
[Pin(PIN_REFRESH, "表示更新", PinTypes.Input, 70)]
[Pin(PIN_ITEMS, "アイテムで強化UI", PinTypes.Output, 1000)]
[Pin(PIN_GOLD, "ゼニーで強化UI", PinTypes.Output, 1010)]
public class GuildFacilityEnhance : GuildScreen
{
    public const int PIN_REFRESH = 70, PIN_ITEMS = 1000, PIN_GOLD = 1010;

    public GameObject mFacilityViewItemTemplate;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_REFRESH) mFacilityViewItemTemplate.Repeat(Player.Guild?.Facilities, BindFacility);
    }

    public void OnClick_GuildFacilityItem(GameObject row)
    {
        if (BoundAt<GuildFacilityData>(row) is not { } facility) return;
        Values.SetObject(GuildSVB_Key.FACILITY, facility);
        Fire(facility.Param?.EnhanceType == GuildFacilityParam.eEnhanceType.GOLD ? PIN_GOLD : PIN_ITEMS);
    }

    internal static void BindFacility(GameObject o, GuildFacilityData facility)
    {
        DataSource.Bind(o, facility);
        GameUtility.SetText(o.Get<SerializeValueBehaviour>()?.list.GetUILabel("name"), facility.Param?.Name ?? "");
    }

    protected override void Start()
    {
        DataSource.Bind(GameObject, Player.Guild);
        Activated(PIN_REFRESH);
    }
}

/// <summary>What a screen hands to the request: items or gold.</summary>
public class GuildEnhanceMaterial
{
    public string facility_iname = "";
    public List<EnhanceMaterial> materials = [];
    public long gold;
}

/// <summary>The parts of a row that tells what a building brings.</summary>
public static class GuildFacilitySVB_Key
{
    public const string EFFECT_NAME = "GUILD_FACILITY_EFFECT_NAME", EFFECT_VALUE = "GUILD_FACILITY_EFFECT_VALUE";
    public const string EFFECT_PLUS = "GUILD_FACILITY_EFFECT_PLUS", EFFECT_PLUS_ICON = "GUILD_FACILITY_EFFECT_PLUS_ICON";
}
