using VIDA;

namespace Content.Tests;

/// <summary>Knows the world's tables and its first crew, and notes what goes wrong.</summary>
public abstract class WorldTest : IDisposable
{
    private static readonly string[] Crew = ["UN_V2_RENN", "UN_V2_ELSPETH", "UN_V2_LINYA", "UN_V2_PELL"];

    protected WorldTest()
    {
        GameLoop.Reset(); // whatever ran before, and in whatever order
        Application.IsPlaying = true;
    }

    protected List<string> Errors { get; } = [];

    public virtual void Dispose()
    {
        EngineLog.Received -= Note;
        GC.SuppressFinalize(this);
    }

    protected void LoadTables()
    {
        GameManager.Instance.mMasterParam = new MasterParam();
        GameManager.Instance.ReloadMasterDataWithLanguage(GameUtility.Lang_en, null);
        EngineLog.Received += Note;
    }

    /// <summary>Gives the player the crew, and a battle for all of them as the server would begin it.</summary>
    protected static Json_Battle Prepare(string quest, int level, int seed = 7)
    {
        GameManager.Instance.Player.Deserialize(Crew.Select((iname, i) => Member(iname, i + 1, level)).ToArray());
        Json_BtlUnit[] units = [.. Crew.Select(static (_, i) => new Json_BtlUnit { iid = i + 1 })];
        return new Json_Battle { btlid = 1, btlinfo = new Json_BtlInfo { qid = quest, seed = seed, key = "", units = units } };
    }

    protected static Json_Unit Member(string iname, int id, int level)
    {
        var param = GameManager.Instance.MasterParam.GetUnitParam(iname);
        var unit = new UnitData();
        unit.Setup(iname, GameManager.Instance.MasterParam.GetUnitLevelExp(level), param.rare, 0, null, 1, param.element);
        var json = Jx.JSONParser.parseJSONObject<Json_Unit>(unit.Serialize());
        json.iid = id;
        return json;
    }

    private void Note(string text, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception) Errors.Add(text + stack);
    }
}
