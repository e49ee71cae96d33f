namespace VIDA;

public enum IAPBoardType { None, Gems, Bundles, Subscriptions, SeasonPass, Hotdeal, Tapjoy = 100 }

/// <summary>A tab of the gem shop.</summary>
public class IAPBoardParam
{
    public int Id { get; set; }
    public string? Name { get; set; }
    public IAPBoardType Type { get; set; }
    public int Priority { get; set; }
    public string? TabBanner { get; set; }
    public bool Enabled { get; set; }
    public string? Platform { get; set; }
    public string[]? ProductIds { get => Type == IAPBoardType.Hotdeal ? GameManager.Instance.HotDealManageData.GetActiveHotDealProducIds() : field; set; }

    public bool Deserialize(JSON_IAPBoardParam? json)
    {
        if (json == null) return false;
        Id = json.id;
        Name = json.name;
        Type = (IAPBoardType)json.iap_type;
        Priority = json.priority;
        TabBanner = json.banner1;
        Enabled = json.enabled != 0;
        Platform = json.platform;
        ProductIds = json.productIds;
        return true;
    }
}

/// <summary>The tabs of the gem shop, the most important first.</summary>
public partial class IAPBoardParamResponse
{
    public List<IAPBoardParam> Params { get; private set; } = [];

    /// <summary>Products and bundles come in one answer, and name their tab themselves.</summary>
    public int NewApi { get; private set; }

    public bool Deserialize(JSON_IAPBoardParamResponse? json)
    {
        if (json?.tabs == null) return false;
        var tabs = Array.ConvertAll(json.tabs, static _ => new IAPBoardParam());
        if (!tabs.Zip(json.tabs).All(static pair => pair.First.Deserialize(pair.Second))) return false;
        (Params, NewApi) = ([.. tabs.OrderByDescending(static tab => tab.Priority)], json.new_api);
        GameManager.Instance.Player.SetIapBoardParam(this);
        return true;
    }
}

public class JSON_IAPBoardParam
{
    public int id, iap_type, priority, enabled;
    public string? name, banner1, platform;
    public string[]? productIds;
}

public class JSON_IAPBoardParamResponse
{
    public JSON_IAPBoardParam[]? tabs;
    public int new_api;
}

public static partial class GlobalVars
{
    public static IAPBoardType SelectedIAPType;
    public static IAPBoardParam? SelectedIAPBoardParam;
}
