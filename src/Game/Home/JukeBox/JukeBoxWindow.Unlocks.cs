using System.Text.Json;

namespace VIDA;

// What comes from elsewhere: the server says what is open and listed, and results bring new pieces, which stay marked on this device.
public partial class JukeBoxWindow
{
    private const string mPrefsKey = PlayerPrefsUtility.JUKEBOX_UNLOCK_BADGE_INFO;

    private static readonly JsonSerializerOptions StoredForm = new() { IncludeFields = true };

    /// <summary>Of the player's lists only the first is ever shown.</summary>
    private List<JukeBoxData> mCurrentPlayList = [];

    public static List<JukeBoxData> JukeBoxDataList { get; private set; } = [];

    public static JukeBoxData? GetCurrentJukeBoxData() => Instance?.mCurrentMusic;

    public static bool ReflectJukeboxUnlockData(string[]? inames)
    {
        if (inames is null || Instance is null) return false;
        foreach (string iname in inames) Find(iname)?.is_unlock = true;
        return true;
    }

    /// <summary>An answer without any list leaves the one that there is.</summary>
    public static bool SetJukeboxPlayListData(ResPlayList?[]? playLists)
    {
        if (Instance is not { } window) return false;
        if (playLists?.OfType<ResPlayList>().FirstOrDefault() is { } first)
            window.mCurrentPlayList = [.. (first.bgm_list ?? []).Select(Find).OfType<JukeBoxData>().Where(static track => track.is_unlock).Distinct()];
        return true;
    }

    public static void UnlockMusic(string[]? inames)
    {
        if (inames is not { Length: > 0 }) return;
        var badges = LoadPrefsUnlockBadgeData();
        foreach (string iname in inames)
        {
            if (GameManager.Instance.MasterParam.JukeBoxParams?.Find(known => known.Iname == iname) is not { } track) continue;
            NotifyList.Tell(LocalizedText.Get("sys.JUKE_BOX_UNLOCK_TELOP", track.TitleEn));
            if (!badges.list.Exists(badge => badge.mIname == iname)) badges.list.Add(new() { mIname = iname, mSection = track.SectionId });
        }
        SavePrefsUnlockBadgeData(badges);
    }

    public static PrefsUnlockBadgeInfo LoadPrefsUnlockBadgeData()
    {
        try
        {
            if (PlayerPrefsUtility.GetString(mPrefsKey) is { Length: > 0 } text && JsonSerializer.Deserialize<PrefsUnlockBadgeInfo>(text, StoredForm) is { list: not null } stored)
                return stored;
        }
        catch (JsonException)
        {
            DebugUtility.LogError("JukeBox/PrefsUnlockBadgeInfoの読み込みに失敗しました");
        }
        return new();
    }

    public static void SavePrefsUnlockBadgeData(PrefsUnlockBadgeInfo badges) => PlayerPrefsUtility.SetString(mPrefsKey, JsonSerializer.Serialize(badges, StoredForm), true);

    private static JukeBoxData? Find(string iname) => JukeBoxDataList.Find(track => track.param.Iname == iname);

    private bool IsEntryPlayList(JukeBoxData? track) => track is not null && mCurrentPlayList.Contains(track);

    public sealed class JukeBoxData(JukeBoxParam track)
    {
        public JukeBoxParam param => track;
        public bool is_unlock { get; set; } = track.DefaultUnlock;
    }

    public sealed class PrefsUnlockBadgeInfo
    {
        public List<Data> list = [];

        public sealed class Data
        {
            public string mIname = "", mSection = "";
        }
    }
}

/// <summary>Whether the jukebox has a piece that the player has not heard there yet.</summary>
[NodeType("System/PlayerPrefs/CheckJukePlayerPrefs", DefaultNodeColor)]
[Pin(GET_FALSE, "False", PinTypes.Output, GET_FALSE)]
[Pin(GET_TRUE, "True", PinTypes.Output, GET_TRUE)]
[Pin(CHECK, "Check", PinTypes.Input, CHECK)]
public class FlowNode_CheckJukePlayerPrefs : FlowNode
{
    public const int GET_FALSE = 0, GET_TRUE = 1, CHECK = 2;

    public override void OnActivate(int pinID) =>
        ActivateOutputLinks(pinID == CHECK && JukeBoxWindow.LoadPrefsUnlockBadgeData().list.Count > 0 ? GET_TRUE : GET_FALSE);
}
