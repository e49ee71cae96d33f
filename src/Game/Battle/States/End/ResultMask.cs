namespace VIDA;

/// <summary>Puts the battle's own sky behind its result.</summary>
public class ResultMask : Component
{
    public RawImage? ImgBg;

    public void SetBg(Texture? texture)
    {
        if (!ImgBg || !texture) return;
        ImgBg!.Texture = texture;
        ImgBg.GameObject.SetActive(true);
    }
}
