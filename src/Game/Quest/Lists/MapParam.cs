namespace VIDA;

/// <summary>One map of a quest: which files make it.</summary>
public partial class MapParam
{
    public string mapSceneName;
    public string mapSetName;
    public string battleSceneName;
    public string eventSceneName;
    public string bgmName;

    public void Deserialize(JSON_MapParam json) =>
        (mapSceneName, mapSetName, battleSceneName, eventSceneName, bgmName) = (json.scn, json.set, json.btl, json.ev, json.bgm);
}
