namespace VIDA;

/// <summary>Templates that every battle needs.</summary>
public partial class QuestAssets : DataAsset
{
    public GameObject? CurseEffect;
    public string CurseEffectAttachTarget;
    public string CurseEffectAttachTargetBigUnit;
}
