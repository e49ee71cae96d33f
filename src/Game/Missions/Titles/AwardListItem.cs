namespace VIDA;

/// <summary>One slot of the list of titles. Its pictures: no title, one that the player lacks, then the grades.</summary>
public class AwardListItem : Component
{
    private const int MAX_GRADE = 6;

    public ImageArray? BackGround;
    public Label? AwardName;
    public GameObject? Cursor, Badge;

    /// <summary>What the name lies on. Some pictures have the name on them.</summary>
    public GameObject? NamePlate;

    /// <summary>What the name is written in, for each picture.</summary>
    public Color[] Letters = [];

    /// <summary>How the title is earned.</summary>
    public Label? About;

    public void SetUp(string iname, bool hasItem, bool isSelected, bool remove)
    {
        if (iname == "" && !remove)
        {
            DebugUtility.LogError("iname is null!");
            return;
        }
        if ((remove ? AwardList.CreateRemoveAwardData() : GameManager.Instance.MasterParam.GetAwardParam(iname)) is not { } award) return;
        int picture = remove ? 0 : !hasItem ? 1 : award.grade < MAX_GRADE ? award.grade + 1 : int.MaxValue;
        bool isNamed = AwardPictures.Show(BackGround, award, picture);
        GameUtility.SetGameObjectActive(NamePlate, isNamed);
        GameUtility.SetText(AwardName, !isNamed ? "" : remove || hasItem ? award.name : LocalizedText.Get("sys.TEXT_NO_AWARD"));
        if (AwardName && picture < Letters.Length) AwardName!.Color = Letters[picture];
        GameUtility.SetText(About, award.expr ?? "");
        GameUtility.SetGameObjectActive(Cursor, isSelected);
        GameUtility.SetGameObjectActive(Badge, isSelected);
    }
}

/// <summary>Shows the title that the player has picked, before it is taken.</summary>
public class AwardSelectConfirmWindow : Component
{
    public GameObject? AwardImg, NamePlate;
    public Label? AwardName, ExpText;

    /// <summary>What the name is written in, for each picture.</summary>
    public Color[] Letters = [];

    protected override void Start()
    {
        if (FlowNode_Variable.Get(AwardList.Picked) is not { Length: > 0 } iname)
        {
            DebugUtility.LogError("AwardSelectConfirmWindow:select_iname is Null or Empty");
            return;
        }
        if (GameManager.Instance.MasterParam.GetAwardParam(iname) is not { } award) return;
        bool isNamed = AwardPictures.Show(AwardImg.OrNull()?.Get<ImageArray>(), award, award.grade);
        GameUtility.SetGameObjectActive(NamePlate, isNamed);
        if (AwardName && award.grade < Letters.Length) AwardName!.Color = Letters[award.grade];
        GameUtility.SetText(AwardName, isNamed ? award.name : "");
        GameUtility.SetText(ExpText, award.expr);
    }
}
