/*
 * Loads the picture named after the scene of the quest's first map, and disables the image without
 * one, since a RawImage with no texture draws a blank rectangle.
 */
namespace VIDA;

/// <summary>Shows the map of the quest that is bound.</summary>
public class GroundPicture : Component, IGameParameter
{
    public void UpdateValue()
    {
        var map = DataSource.FindDataOfClass<QuestParam>(GameObject, null)?.map.FirstOrDefault();
        var picture = this.Get<RawImage>()!;
        picture.Texture = map is null ? null : AssetManager.Load<Texture2D>("MapPictures/" + map.mapSceneName);
        picture.Enabled = map is not null;
    }

    protected override void OnEnable() => UpdateValue();
}
