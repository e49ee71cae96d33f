namespace VIDA;

/// <summary>One thing that came on top of the results.</summary>
public class GachaResultBonusIconNode : GachaResultThumbnailItem
{
    protected override bool IsBonus => true;

    public void StartAnim() => this.Get<Animator>()?.SetTrigger("on");

    /// <summary>Shows at once what else would turn over.</summary>
    public void DeleteAnim() => this.Get<Animator>()?.Enabled = false;
}
