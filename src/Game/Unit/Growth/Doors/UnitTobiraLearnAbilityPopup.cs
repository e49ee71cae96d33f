namespace VIDA;

/// <summary>What a unit found behind its doors, one thing after the other.</summary>
public class UnitTobiraLearnAbilityPopup : GrowthShow
{
    public Label mTitleText, mNameText, mDescText;
    public VIDA_Button NextButton;

    private readonly Queue<(string Name, string Desc)> mViewParams = [];

    private bool HasNextView => mViewParams.Count > 0;

    public void Setup(string title, IEnumerable<(string Name, string Desc)> bonuses)
    {
        mTitleText.Text = title;
        foreach (var bonus in bonuses) mViewParams.Enqueue(bonus);
        if (HasNextView) RefreshCurrentViewParam();
    }

    /// <summary>For finds behind many doors at once, which share a view.</summary>
    public void SetupNonDesc(string title, IEnumerable<string> bonuses) => Setup(title, [(string.Join('\n', bonuses), "")]);

    protected override void Awake()
    {
        base.Awake();
        Bind(NextButton, ChangeNextView);
    }

    private void ChangeNextView()
    {
        if (HasNextView) RefreshCurrentViewParam();
        else Close();
    }

    private void RefreshCurrentViewParam() => (mNameText.Text, mDescText.Text) = mViewParams.Dequeue();
}
