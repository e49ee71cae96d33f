using System.Collections;

namespace VIDA;

// What is switched off for the player, and telling about what just opened.
public partial class GameManager
{
    private readonly List<BlockedFeatures> mBlockedFeaturesList = [];
    private List<UnitData>? mCharacterQuestUnits;

    public List<string> Tips { get => mTips; set => mTips = value; }
    public bool IsDravoAuthSync => AuthStatus == ReqDravoAuth.eAuthStatus.Synchronized;

    public void SetBlockedFeatures(string[] names)
    {
        foreach (string name in names)
            if (Enum.GetNames<BlockedFeatures>().Contains(name)) mBlockedFeaturesList.Add(Enum.Parse<BlockedFeatures>(name));
    }

    public bool CheckBlockedFeature(BlockedFeatures feature) => mBlockedFeaturesList.Contains(feature);

    public AwardParam? GetAwardParam(string? key) => mMasterParam.GetAwardParam(key);

    /// <summary>Remembers a unit whose own story goes on, until the player is told.</summary>
    public void AddCharacterQuestPopup(UnitData? unit)
    {
        if (unit is null || mCharacterQuestUnits?.Exists(other => other.UnitID == unit.UnitID) == true) return;
        (mCharacterQuestUnits ??= []).Add(unit);
    }

    public void ShowCharacterQuestPopup(string? template) => StartTask(ShowCharacterQuestPopupAsync(template));

    public IEnumerator ShowCharacterQuestPopupAsync(string? template)
    {
        if (mCharacterQuestUnits is not { Count: > 0 } units)
        {
            DebugUtility.Log("ShowCharacterQuestPopup: Units Empty");
            yield break;
        }
        var load = string.IsNullOrEmpty(template) ? null : AssetManager.LoadAsync<GameObject>(template);
        while (load is { isDone: false }) yield return null;
        if (load?.asset is not GameObject window)
        {
            DebugUtility.Log("ShowCharacterQuestPopup: Load Template Faild");
            yield break;
        }
        foreach (var unit in units.Where(static unit => unit.GetCurrentCharaEpisodeData() is not null))
        {
            var popup = Objects.Copy(window);
            DataSource.Bind(popup, unit);
            while (popup) yield return null;
        }
        mCharacterQuestUnits = null;
    }

    public IEnumerator SkinUnlockPopup(ArtifactParam skin) => TellOfSkin(skin.name);

    public IEnumerator SkinUnlockPopup(ItemParam?[] rewards)
    {
        UIUtility.PushCanvas();
        bool told = false;
        foreach (var skin in rewards)
        {
            if (skin is not { type: EItemType.UnitSkin }) continue;
            told = true;
            yield return TellOfSkin(skin.name);
        }
        if (told) mPlayer.ClearItemFlags(ItemData.ItemFlags.NewSkin);
        UIUtility.PopCanvas();
    }

    private static IEnumerator TellOfSkin(string name)
    {
        var window = UIUtility.SystemMessage(LocalizedText.Get("sys.UNITLIST_SKIN_GET_TITLE"), LocalizedText.Get("sys.UNITLIST_SKIN_GET", name), null);
        while (window) yield return null;
    }
}
