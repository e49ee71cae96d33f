using System.Collections;

namespace VIDA;

/// <summary>The first row that counts, with a balloon if it is new.</summary>
public class AppealItemEvent : AppealItemBase
{
    public GameObject? Ballon;
    public bool IsNew;

    protected string mAppealId = "";

    protected virtual string MASTER_PATH => "Data/appeal/AppealEvent";
    protected virtual string SPRITES_PATH => "AppealSprites/event";

    protected virtual void LoadAppealMaster(string path)
    {
        if (AppealEventMaster.Active(path) is [var appeal, ..]) mAppealId = appeal.appeal_id;
    }

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(Ballon, false);
        StartTask(LoadAppealResources());
    }

    private IEnumerator LoadAppealResources()
    {
        yield return null; // the frame that brings the room has enough to do
        LoadAppealMaster(MASTER_PATH);
        if (mAppealId != "") yield return Load<AppealSprites>(SPRITES_PATH, Begin);
    }

    private void Begin(AppealSprites table)
    {
        AppealSprite = table.GetSprite(mAppealId);
        GameUtility.SetGameObjectActive(Ballon, AppealSprite != null && IsNew);
        Refresh();
    }
}

public class AppealItemGacha : AppealItemEvent
{
    /// <summary>The unit that it tells of. Whoever has that one needn't be told.</summary>
    public string Answers = "";

    protected override string MASTER_PATH => "Data/appeal/AppealGacha";
    protected override string SPRITES_PATH => "AppealSprites/gacha";

    private bool IsAnswered => GameManager.Instance.Player.Owns(Answers);

    /// <summary>The player comes back, maybe with that unit.</summary>
    protected override void OnEnable()
    {
        if (!AppealSprite || !IsAnswered) return;
        AppealSprite = null;
        GameUtility.SetGameObjectActive(Ballon, false);
        Refresh();
    }

    protected override void LoadAppealMaster(string path)
    {
        if (!IsAnswered && AppealGachaMaster.Active(path) is [var appeal, ..]) (mAppealId, IsNew) = (appeal.appeal_id, appeal.is_new);
    }
}
