using System.Collections;

namespace VIDA;

/// <summary>The way through an area, with the wheel that picks the next boss.</summary>
public class RaidArea : Widget
{
    private const int FewestPicks = 30;
    private const float PickSeconds = 0.05f, SecondsToLook = 1.2f;

    /// <summary>One for each number of stages that an area can have.</summary>
    public RaidStagePoint[] RaidStagePointList = [];
    public Label mRaidAreaTitleText;
    public RawImage mRaidAreaBG;

    /// <summary>The place in which each area lies.</summary>
    public string[] RaidAreaBG = [];

    private List<RaidBossIcon> mRaidBossIconList = [];
    private GameTask? mWheel;
    private bool mSelectingRandomRaid;

    /// <summary>The area's own boss is beaten.</summary>
    public bool IsAreaCleared { get; private set; }

    /// <summary>The wheel turns, or has just shown whom it picked.</summary>
    public bool IsSelecting => mWheel is { IsDone: false };

    private static RaidManager Raid => RaidManager.Instance!;

    /// <summary>Shows the area as the server has just told it. A wheel that still turns was refused.</summary>
    public void Initialize()
    {
        mWheel?.Stop();
        Refresh();
    }

    private void Refresh()
    {
        if (Master.GetRaidArea(Raid.CurrentRaidAreaId) is not { } area) return;
        GameUtility.SetText(mRaidAreaTitleText, LocalizedText.Get("sys.RAID_AREANAME", area.Order));
        mRaidAreaBG.Texture = AssetManager.Load<Texture2D>("Story/Places/" + RaidAreaBG[(area.Order - 1) % RaidAreaBG.Length]);
        IsAreaCleared = Raid.BeatedRaidBossList.Exists(static boss => boss.No == 0);
        foreach (var way in RaidStagePointList)
        {
            way.GameObject.SetActive(way.StageList.Length == area.BossCount);
            if (way.GameObject.Active) mRaidBossIconList = [.. way.StageList, way.BossStage];
        }
        foreach (var (i, icon) in mRaidBossIconList.Index())
        {
            int no = i < area.BossCount ? i + 1 : 0;
            icon.Setup(Raid.BeatedRaidBossList.Find(boss => boss.No == no), no, area);
        }
    }

    public void StartSelectRaid()
    {
        mSelectingRandomRaid = true;
        mWheel = StartTask(_StartSelectRaid());
    }

    /// <summary>The server has chosen.</summary>
    public void FinishSelectingRandomRaid() => mSelectingRandomRaid = false;

    private IEnumerator _StartSelectRaid()
    {
        var free = mRaidBossIconList.FindAll(static icon => icon is { IsClosed: true, No: > 0 });
        for (int picks = 0, last = 0; free.Count > 1 && (picks < FewestPicks || mSelectingRandomRaid); picks++)
        {
            int pick = Random.Shared.Next(free.Count - 1);
            var icon = free[last = pick < last ? pick : pick + 1]; // never the same twice
            icon.SetCursor(true, true);
            for (float waited = 0; waited < PickSeconds; waited += Clock.Delta) yield return null;
            icon.SetCursor(false, false);
        }
        while (mSelectingRandomRaid) yield return null;
        Refresh();
        for (float waited = 0; waited < SecondsToLook; waited += Clock.Delta) yield return null;
        mWheel = null;
        Raid.StartChallenge();
    }
}

/// <summary>Where the bosses of an area stand.</summary>
public class RaidStagePoint : Component
{
    public RaidBossIcon[] StageList = [];

    /// <summary>The area's own boss, at the end of the way.</summary>
    public RaidBossIcon BossStage;
}

/// <summary>A stage: nobody has come out yet, or a boss stands there, or it was beaten.</summary>
public class RaidBossIcon : Widget
{
    /// <summary>Those beaten are pale wherever they show, but solid, or the ground would swallow them.</summary>
    public static readonly Color Fallen = new(0.6f, 0.65f, 0.8f);

    public GameObject mClosed, mChallenge, mCleared, mCursor, mCrown, mUnknown;
    public RawImage mPicture;
    public Label mName;

    private RaidBossInfo? mRaidBossInfo;

    public int No { get; private set; }
    public bool IsClosed => mRaidBossInfo is null;

    public void Setup(RaidBossInfo? beaten, int no, RaidAreaParam area)
    {
        var current = RaidManager.Instance!.CurrentRaidBossData?.RaidBossInfo;
        bool isCurrent = beaten is null && current?.No == no;
        (No, mRaidBossInfo) = (no, isCurrent ? current : beaten);
        var boss = mRaidBossInfo?.RaidBossParam ?? (no == 0 ? Master.GetRaidBoss(area.AreaBossId) : null);
        mClosed.SetActive(IsClosed);
        mChallenge.SetActive(isCurrent);
        mCleared.SetActive(beaten is not null);
        mCursor.SetActive(isCurrent);
        mCrown.SetActive(no == 0);
        DataSource.Bind(GameObject, isCurrent ? current : null);
        GameUtility.SetText(mName, boss?.Name ?? LocalizedText.Get("sys.RAID_STAGE", no));
        mUnknown.SetActive(boss is null);
        mPicture.GameObject.SetActive(boss is not null);
        if (boss is null) return;
        mPicture.Texture = AssetManager.Load<Texture2D>(AssetPath.UnitImage(Master.GetUnitParam(boss.UnitIName), null));
        mPicture.Color = isCurrent ? Color.White : beaten is null ? Color.FromRgb(0x1B2350) : Fallen; // the area's own boss shows as a shadow until it comes out
    }

    public void SetCursor(bool active, bool sound)
    {
        if (sound) MySound.Instance.PlaySEOneShot("SE_0031");
        mCursor.SetActive(active);
    }

    /// <summary>The boss that stands here, or the one that stood here.</summary>
    public void OnClearedDetail()
    {
        if (mRaidBossInfo is null) return;
        if (mChallenge.Active) RaidManager.Instance!.StartChallenge();
        else RaidManager.Instance!.ShowDetail(mRaidBossInfo);
    }
}
