using static VIDA.Showing;

namespace VIDA;

public class DrawCardTopMenuIcon : Component
{
    public ImageArray? IconImage;

    protected override void Start() => Put(IconImage, DrawCardParam.GetDrawCardType());
}
