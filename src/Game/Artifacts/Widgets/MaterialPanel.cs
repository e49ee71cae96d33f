namespace VIDA;

/// <summary>One material: how much of it the player has, and how much is needed.</summary>
public class MaterialPanel : Component, IGameParameter
{
    public Label? Num, Req, Left;
    public Slider? Slider;

    /// <summary>A number of the panel's motion: 1 while there is enough.</summary>
    public string State = "";

    private ItemParam? mItemParam;
    private int mReqNum, mHasNum;

    public void SetMaterial(int reqNum, ItemParam? material)
    {
        DataSource.Bind(GameObject, material);
        (mItemParam, mReqNum, mHasNum) = (material, reqNum, material is null ? 0 : GameManager.Instance.Player.GetItemAmount(material.iname));
        GameParameter.UpdateAll(GameObject);
    }

    public void UpdateValue()
    {
        GameUtility.SetText(Num, mHasNum);
        GameUtility.SetText(Req, mReqNum);
        GameUtility.SetText(Left, Math.Max(mReqNum - mHasNum, 0));
        Slider.OrNull()?.Value = mReqNum > 0 ? (float)mHasNum / mReqNum : 1;
        if (mItemParam != null && State != "") this.Get<Animator>()?.SetInt(State, mHasNum >= mReqNum ? 1 : 0);
    }
}
