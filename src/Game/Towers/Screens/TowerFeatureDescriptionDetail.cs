namespace VIDA;

/// <summary>Tells page by page how climbing a tower goes.</summary>
public class TowerFeatureDescriptionDetail : TipsInfoDetail
{
    protected override string Tip => "TIP_TOWER";
}
