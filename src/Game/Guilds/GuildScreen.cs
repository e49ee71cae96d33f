namespace VIDA;

/// <summary>What the screens of guilds, raids and wars have in common.</summary>
public abstract class GuildScreen : Screen
{
    protected static FixParam Rules => Hub.MasterParam.FixParam;

    /// <summary>What the screen was handed when it opened, and what it hands to those that it opens: see <see cref="GuildSVB_Key"/>.</summary>
    protected SerializeValueList Values => GameObject.RequireComponent<SerializeValueBehaviour>().list;

    protected void UpdateWidgets() => GameParameter.UpdateAll(GameObject);

    protected static T? BoundAt<T>(GameObject o) where T : class => DataSource.FindDataOfClass<T>(o, null);

    protected static GameObject? Tell(string key, Action? then = null) => UIUtility.SystemMessage(LocalizedText.Get(key), _ => then?.Invoke(), systemModal: true);

    protected static GameObject? Ask(string text, Action yes, Action? no = null) => UIUtility.ConfirmBox(text, _ => yes(), _ => no?.Invoke());

    /// <summary>Leads to the card of a player.</summary>
    protected void ShowPlayer(string? uid, int pin)
    {
        if (string.IsNullOrEmpty(uid)) return;
        FlowNode_Variable.Set("SelectUserID", uid);
        FlowNode_Variable.Set("IsBlackList", "0");
        Fire(pin);
    }

    /// <summary>Leads to the page of a guild, if there is one.</summary>
    protected void ShowGuild(int guild, int pin)
    {
        if (guild <= 0) return;
        Values.SetField(GuildSVB_Key.GUILD_ID, guild);
        Fire(pin);
    }
}

/// <summary>A screen of which one is open at a time, so that requests and other screens can find it.</summary>
public abstract class GuildScreen<TSelf> : GuildScreen where TSelf : GuildScreen<TSelf>
{
    private static TSelf? mInstance;

    public static TSelf? Instance => mInstance.OrNull();

    protected override void Awake() => mInstance = (TSelf)this;
}

/// <summary>The keys under which screens hand records to each other.</summary>
public static class GuildSVB_Key
{
    public const string GUILD_ID = "guild_id", GUILD = "guild_data", COMMNAD = "guild_command", PLAYER = "player_data", CONFIRM = "guild_confirm";
    public const string MEMBER = "member_data", VIEW_GUILD = "view_guild", FACILITY = "guild_facility", ENHANCE_MATERIAL = "guild_enhance_material";
}
