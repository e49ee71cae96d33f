/*
 * Puts frames and price icons on the parameter's own Image. The setters that choose from a list go
 * through SetSprite, which checks the index, and pictures from a sheet go through
 * SetSpriteOfSheet. Missing input mostly leaves the present picture in place; the exceptions are
 * noted where they occur.
 */
namespace VIDA;

// Frames of items, and signs of what a price is paid in.
public partial class GameParameter
{
    private void SetImageBySpriteSheet(string key) => this.Get<ImageSpriteSheet>()?.SetSprite(key);

    private void SetItemFrame(ItemParam? item)
    {
        if (item is not null) this.Get<Image>()?.Sprite = GameSettings.Instance.GetItemFrame(item);
    }

    private void SetEquipItemFrame(ItemParam? item)
    {
        var frames = GameSettings.Instance.ItemIcons.NormalFrames;
        // No item, or a rarity beyond the list, falls back to frame 0: with 5 frames, rarity 5
        // gives 0.
        SetSprite(frames, item is not null && item.rare < frames?.Count ? item.rare : 0);
    }

    private void SetArtifactFrame(ArtifactParam? artifact)
    {
        if (artifact is not null) SetSprite(GameSettings.Instance.ArtifactIcon_Frames, artifact.rareini);
    }

    private void SetBuyPriceTypeIcon(ESaleType type)
    {
        // Coin_P borrows the icon of Coin. EventCoin changes nothing here, as its icon depends on
        // the coin's iname.
        if (type != ESaleType.EventCoin) SetSprite(GameSettings.Instance.ItemPriceIconFrames, (int)(type == ESaleType.Coin_P ? ESaleType.Coin : type));
    }

    private void SetBuyPriceEventCoinTypeIcon(string? cost_iname)
    {
        if (!string.IsNullOrEmpty(cost_iname)) SetSpriteOfSheet("EventShopCmn/eventcoin_small", cost_iname);
    }

    private void SetSprite(List<Sprite>? sprites, int index)
    {
        if (sprites?.ElementAtOrDefault(index) is { } sprite) this.Get<Image>()?.Sprite = sprite;
    }

    private void SetSpriteOfSheet(string path, string? name)
    {
        // A null name clears the picture, while a missing image or sheet changes nothing.
        if (this.Get<Image>() is { } image && AssetManager.Load<SpriteSheet>(path).OrNull() is { } sheet) image.Sprite = name is null ? null : sheet.GetSprite(name);
    }
}
