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
    protected override string MASTER_PATH => "Data/appeal/AppealGacha";
    protected override string SPRITES_PATH => "AppealSprites/gacha";

    protected override void LoadAppealMaster(string path)
    {
        if (AppealGachaMaster.Active(path) is [var appeal, ..]) (mAppealId, IsNew) = (appeal.appeal_id, appeal.is_new);
    }
}
