namespace VIDA;

/// <summary>One map of a quest: which files make it.</summary>
public partial class MapParam
{
    public string mapSceneName;
    public string mapSetName;
    public string battleSceneName;
    public string eventSceneName;
    public string bgmName;

    public void Deserialize(JSON_MapParam json)
    {
        mapSceneName = json.scn;
        mapSetName = json.set;
        battleSceneName = json.btl;
        eventSceneName = json.ev;
        bgmName = json.bgm;
    }
}
