namespace VIDA;

/// <summary>The picture on an attack button.</summary>
public class UnitCommandsAttackContent : Component
{
    public const int DEFAULT_ATTACK_PHY = 0;
    public const int DEFAULT_ATTACK_MAG = 1;

    public ImageArray? mArray;

    public void SetImage(int index)
    {
        if (index >= 0 && mArray && index < mArray!.Images.Length) mArray.ImageIndex = index;
    }
}
