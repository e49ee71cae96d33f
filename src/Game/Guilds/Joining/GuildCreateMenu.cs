namespace VIDA;

/// <summary>The form for founding a guild.</summary>
[Pin(PIN_CREATE, "ギルド設立", PinTypes.Input, 10)]
[Pin(PIN_REFRESH, "表示更新", PinTypes.Input, 30)]
[Pin(PIN_REQUEST, "ギルド設立Reqest", PinTypes.Output, 110)]
[Pin(PIN_BAD_NAME, "NGワード：ギルド名", PinTypes.Output, 1001)]
[Pin(PIN_BAD_COMMENT, "NGワード：ギルド掲示板", PinTypes.Output, 1002)]
public class GuildCreateMenu : GuildScreen<GuildCreateMenu>
{
    public const int PIN_CREATE = 10, PIN_REFRESH = 30, PIN_REQUEST = 110, PIN_BAD_NAME = 1001, PIN_BAD_COMMENT = 1002;

    public InputField mGuildNameInput, mGuildCommentInput;
    public Toggle mAutoApprovalToggle;
    public Button mSubmitButton;
    public Label mCreateGuildCostText;
    public Pulldown mEntryLevelPulldown, mPolicyPulldown;
    public int mEntryLevelMin = 50, mEntryLevelDistance = 20;

    private List<int> mEntryLevelList = [];
    private GameObject? mConfirmBox;

    public GuildData TempGuildData { get; private set; }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_REFRESH) UpdateWidgets();
        else if (pinID == PIN_CREATE && !mConfirmBox) mConfirmBox = Ask(LocalizedText.Get("sys.GUILD_CREATE_CAUTION", Rules.GuildCreateCost), CreateGuild);
    }

    protected override void Start()
    {
        TempGuildData = GuildData.CreateDefault();
        var conditions = TempGuildData.EntryConditions;
        (TempGuildData.Board, conditions.Comment) = (LocalizedText.Get("sys.GUILD_DEFAULT_BOARD"), LocalizedText.Get("sys.GUILD_DEFAULT_MESSAGE"));
        Values.SetObject(GuildSVB_Key.GUILD, TempGuildData);
        DataSource.Bind(GameObject, TempGuildData);
        (mGuildNameInput.Text, mGuildCommentInput.Text, mAutoApprovalToggle.IsOn) = (TempGuildData.Name, conditions.Comment, conditions.IsAutoApproval);
        mEntryLevelList = mEntryLevelPulldown.OfferLevels(mEntryLevelMin, mEntryLevelDistance, conditions.LowerLevel);
        mPolicyPulldown.OfferFilter(eGuildSearchFilterTypes.Policy, conditions.Policy);
        mCreateGuildCostText.Show(Rules.GuildCreateCost);
        UpdateWidgets();
    }

    protected override void Update() => mSubmitButton.Interactable = !string.IsNullOrWhiteSpace(mGuildNameInput.Text) && mGuildCommentInput.Text != "";

    private void CreateGuild()
    {
        int pin = GuildCommand.IsExistNGWord(mGuildNameInput.Text) ? PIN_BAD_NAME : GuildCommand.IsExistNGWord(mGuildCommentInput.Text) ? PIN_BAD_COMMENT : PIN_REQUEST;
        TempGuildData.Name = mGuildNameInput.Text;
        TempGuildData.EntryConditions = new()
        {
            Comment = mGuildCommentInput.Text, IsAutoApproval = mAutoApprovalToggle.IsOn, LowerLevel = mEntryLevelList[mEntryLevelPulldown.Selection],
            Policy = Math.Max(mPolicyPulldown.Selection, 0),
        };
        Fire(pin);
    }
}
