namespace VIDA;

/// <summary>The picture of what one gets for a mission of the quest around it.</summary>
public class MissionReward : Component, IGameParameter
{
    /// <summary>A widget that shows the same mission.</summary>
    public GameParameter? Mission;

    public void UpdateValue()
    {
        var mission = DataSource.FindDataOfClass<QuestParam>(GameObject, null)?.bonusObjective?.ElementAtOrDefault(Mission!.Index);
        var master = GameManager.Instance.MasterParam;
        string? icon = mission?.itemType switch
        {
            null or RewardType.Nothing => null,
            RewardType.ConceptCard => AssetPath.ConceptCardIcon(master.GetConceptCardParam(mission.item)!),
            RewardType.Artifact => AssetPath.ArtifactIcon(master.GetArtifactParam(mission.item)!),
            _ => AssetPath.ItemIcon(master.GetItemParam(mission.item, showLogError: false)),
        };
        var picture = GameObject.Get<RawImage>()!;
        picture.Texture = icon == null ? null : AssetManager.Load<Texture2D>(icon);
        picture.Enabled = icon != null; // without a texture it would be a white square
    }
}
