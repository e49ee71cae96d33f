/*
 * Builds reward tiles from templates that sit in one loaded prefab. Load places a copy of the
 * prefab under a parent and returns its component, and Show and CreateInstance then add tiles
 * wherever the caller wants them. Show only unpacks a JSON reward for CreateInstance.
 */
namespace VIDA;

/// <summary>Makes the tiles of rewards. One kind of tile shows every kind of thing.</summary>
public class DuelRewardIconTemplate : Component
{
    public GameObject? mTemplate_Item;

    /// <summary>Laid over a tile.</summary>
    public GameObject? mTemplate_Bonus, mTemplate_Win, mTemplate_OpenEffect;

    /// <summary>
    /// Null if the parent or the prefab is missing, or if the prefab lacks this component, so
    /// callers check before they make tiles.
    /// </summary>
    public static DuelRewardIconTemplate? Load(string path, GameObject? parent) =>
        parent && AssetManager.Load<GameObject>(path) is { } template ? Objects.Copy(template, parent!.Transform).Get<DuelRewardIconTemplate>() : null;

    public GameObject? Show(JSON_DuelRewardData reward, Transform parent, bool is_bonus = false, bool is_win = false, bool is_btl_result = false) =>
        CreateInstance((RaidRewardType)reward.item_type, reward.item_iname, reward.item_num, parent, is_bonus, is_win, is_btl_result);

    /// <summary>None for what nobody knows.</summary>
    public GameObject? CreateInstance(RaidRewardType type, string? iname, int num, Transform parent, bool is_bonus = false, bool is_win = false, bool is_btl_result = false)
    {
        if (!mTemplate_Item || GiftRecieveItemData.Of(type, iname, num) is not { } gift) return null;
        var icon = mTemplate_Item!.AddCopy(gift, parent);
        // Bonus goes before win, so a tile never has both marks. The opening effect is independent
        // and may lie over either.
        foreach (var mark in new[] { is_bonus ? mTemplate_Bonus : is_win ? mTemplate_Win : null, is_btl_result ? mTemplate_OpenEffect : null })
            mark.OrNull()?.AddCopy(gift, icon.Transform);
        return icon;
    }

    protected override void Awake()
    {
        // The templates are switched off so that they don't show up as tiles themselves.
        foreach (var template in new[] { mTemplate_Item, mTemplate_Bonus, mTemplate_Win, mTemplate_OpenEffect }) GameUtility.SetGameObjectActive(template, false);
    }
}
