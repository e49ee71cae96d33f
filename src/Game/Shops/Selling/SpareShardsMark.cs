namespace VIDA;

/// <summary>Has its button shine while there are shards to trade in.</summary>
public class SpareShardsMark : Component, IGameParameter
{
    public void UpdateValue() => OtherLook.Wear(this, GameManager.Instance.Player.Items.Exists(ShopSellWindow.IsSpareShard));

    protected override void OnEnable() => UpdateValue();
}
