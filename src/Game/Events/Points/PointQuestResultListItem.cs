namespace VIDA;

/// <summary>A group of points, or how often a quest was skipped.</summary>
public class PointQuestResultListItem : Component
{
    public GameObject? MajorObj, SkipObj;

    /// <summary>Whether the parts show. Neither is there for a group without parts.</summary>
    public GameObject? TriangleOffObj, TriangleOnObj;
    public Label? TitleText, PointText, UnitText, SkipNum;

    /// <summary>Brings the row in; its sound stays away when all come at once.</summary>
    public Animator? SlideAnim;
    public GameObject? SeObj;
    public string EndAnimStateName = "";

    public PointQuestResultSubListItem? SubList { get; set; }

    public void SetUpMajorItem(string title, int value, string unit, bool isOpening)
    {
        GameUtility.SetGameObjectActive(TriangleOffObj, isOpening);
        GameUtility.SetText(TitleText, title);
        GameUtility.SetText(PointText, value);
        GameUtility.SetText(UnitText, unit);
    }

    public void SetUpSkipItem(string times)
    {
        GameUtility.SetGameObjectActive(MajorObj, false);
        GameUtility.SetGameObjectActive(SkipObj, true);
        GameUtility.SetText(SkipNum, times);
    }

    public void StartAnim() => GameObject.SetActive(true);

    public void ForceEndAnim()
    {
        GameUtility.SetGameObjectActive(SeObj, false);
        GameObject.SetActive(true);
        if (EndAnimStateName != "") SlideAnim.OrNull()?.Play(EndAnimStateName);
    }

    /// <summary>Opens the group, or closes it.</summary>
    public void ChangeDisplayObj()
    {
        if (SubList.OrNull() is not { } parts) return;
        bool isOpen = !parts.GameObject.Active;
        parts.GameObject.SetActive(isOpen);
        GameUtility.SetGameObjectActive(TriangleOffObj, !isOpen);
        GameUtility.SetGameObjectActive(TriangleOnObj, isOpen);
    }
}

/// <summary>The parts of a group, below it.</summary>
public class PointQuestResultSubListItem : Component
{
    public PointQuestResultSubItem? SubObj;

    public void SetUpSubItem(string title, int value, string unit) => SubObj!.AddCopy(part => part.SetUp(title, value, unit));
}

/// <summary>What costs points stands out.</summary>
public class PointQuestResultSubItem : Component
{
    public Color PointPlusColor, PointMinusColor;
    public Label? TitleText, PointText, UnitText;

    public void SetUp(string title, int value, string unit)
    {
        GameUtility.SetText(TitleText, title);
        GameUtility.SetText(PointText, Written.Signed(value));
        GameUtility.SetText(UnitText, unit);
        if (PointText) PointText!.Color = value < 0 ? PointMinusColor : PointPlusColor;
    }
}
