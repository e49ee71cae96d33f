namespace VIDA;

/// <summary>The picture of what one gets for a mission of the quest around it.</summary>
public class MissionReward : Component, IGameParameter
{
    /// <summary>A widget that shows the same mission.</summary>
    public GameParameter? Mission;

    public void UpdateValue()
    {
        var item = DataSource.FindDataOfClass<QuestParam>(GameObject, null)?.bonusObjective?.ElementAtOrDefault(Mission!.Index)?.item;
        var icon = AssetPath.ItemIcon(GameManager.Instance.MasterParam.GetItemParam(item, showLogError: false));
        var picture = GameObject.Get<RawImage>()!;
        picture.Texture = icon == null ? null : AssetManager.Load<Texture2D>(icon);
        picture.Enabled = icon != null; // without a texture it would be a white square
    }
}
