namespace VIDA;

/// <summary>Where the flat picture of a unit stands on its screen, if its feet aren't in the picture's middle.</summary>
public class UnitImagePositionSettings : DataAsset
{
    public const string RESOURCE_PATH = "UI/UnitInventory/UnitImagePositionSettings";

    public UnitImagePosition[] m_UnitImagePositions = [];

    private Dictionary<string, UnitImagePosition>? m_UnitImagePositionDic;

    public static UnitImagePositionSettings? Load() => AssetManager.Load<UnitImagePositionSettings>(RESOURCE_PATH);

    /// <summary>Nothing for a unit whose picture stands where all do.</summary>
    public Vector2? GetUnitImagePosition(UnitParam unit, ArtifactParam? skin) =>
        (m_UnitImagePositionDic ??= InitializeDic()).GetValueOrDefault(CreateSearchKey(unit.iname, skin?.asset))?.m_Position;

    private static string CreateSearchKey(string unit, string? skin) => string.IsNullOrEmpty(skin) ? unit : $"{unit}_{skin}";

    private Dictionary<string, UnitImagePosition> InitializeDic()
    {
        var found = new Dictionary<string, UnitImagePosition>();
        foreach (var (i, place) in m_UnitImagePositions.Index())
        {
            string key = CreateSearchKey(place.m_Iname, place.m_SkinAsset);
            if (key == "") DebugUtility.LogError($"[{i}] 番目の key が空です。 TargetにUnitのinameが設定されているか確認してください。");
            else if (!found.TryAdd(key, place)) DebugUtility.LogError($"[{i}] 番目の key は重複しています。 Target:[{place.m_Iname}], Skin:[{place.m_SkinAsset}]");
        }
        return found;
    }

    [Serializable]
    public class UnitImagePosition
    {
        public string m_Iname = "";

        /// <summary>Empty for working clothes.</summary>
        public string m_SkinAsset = "";
        public Vector2 m_Position;
    }
}
