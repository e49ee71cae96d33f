namespace VIDA;

/// <summary>A notice that opens after sign-in.</summary>
public partial class LoginInfoParam
{
    public string iname;
    public string path; // sprite sheet and sprite
    public SelectScene scene;
    public long begin_at;
    public long end_at;
    public DispConditions conditions;
    public int conditions_value;
    public int priority;
    public int draw_count;
    public bool movie_compel;
    public string movie;
    public string url;

    /// <summary>What it shows there, such as a tab of the kiln.</summary>
    public string sval;

    public enum SelectScene : byte
    {
        None = 0,
        Gacha = 1,
        LimitedShop = 2,
        EventQuest = 3,
        TowerQuest = 4,
        BuyShop = 5,
    }

    public enum DispConditions
    {
        None = 0,
        PlayerLvMore = 1,
        PlayerLvLess = 2,
        Beginner = 3,
        NotBeginner = 4,
    }

    /// <summary>Under this key the player's settings count how often the notice was shown.</summary>
    public string CountKey => iname + begin_at;

    public bool Deserialize(JSON_LoginInfoParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        path = json.path;
        scene = (SelectScene)json.scene;
        begin_at = TimeManager.FromDateTime(MasterDate.Read(json.begin_at, DateTime.MinValue));
        end_at = TimeManager.FromDateTime(MasterDate.Read(json.end_at, DateTime.MaxValue));
        conditions = (DispConditions)json.conditions;
        conditions_value = json.conditions_value;
        priority = json.priority;
        draw_count = json.draw_count;
        movie_compel = json.movie_compel == 1;
        movie = json.movie;
        url = json.url;
        sval = json.sval;
        return true;
    }

    /// <summary>Outside its period the notice forgets how often it was shown.</summary>
    public bool IsDisplayable(DateTime server_time, int player_level, bool is_beginner)
    {
        long now = TimeManager.FromDateTime(server_time);
        if (begin_at <= now && now < end_at) return CheckConditions(player_level, is_beginner);
        if (PlayerPrefsUtility.HasKey(CountKey)) PlayerPrefsUtility.DeleteKey(CountKey);
        return false;
    }

    public bool CheckConditions(int player_level, bool is_beginner) => conditions switch
    {
        DispConditions.PlayerLvMore => player_level >= conditions_value,
        DispConditions.PlayerLvLess => player_level <= conditions_value,
        DispConditions.Beginner => is_beginner,
        DispConditions.NotBeginner => !is_beginner,
        _ => true,
    };
}
