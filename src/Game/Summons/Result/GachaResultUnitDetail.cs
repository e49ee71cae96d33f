using System.Collections;

namespace VIDA;

/// <summary>A new unit from near by: its statuses, its jobs, what it knows and what it may learn.</summary>
public class GachaResultUnitDetail : Widget
{
    private const float PictureFadeSeconds = 1;

    public string PreviewParentID = "GACHARESULTUNITPREVIEW", BGUnitImageID = "GACHA_UNIT_IMG";
    public GameObject? UnitInfo, JobInfo, LeaderSkillInfo, AbilityTemplate, JobData01, JobData02, JobData03;
    public Label? UnitLv, UnitLvMax, LeaderSkillName;
    public Label? Status_HP, Status_Atk, Status_Def, Status_Mag, Status_Mnd, Status_Rec, Status_Dex, Status_Speed, Status_Cri, Status_Luck;
    public Label? Status_Renkei, Status_Move, Status_Jump;
    public Button? LeaderSkillDetailButton;
    public GameObject? Prefab_LeaderSkillDetail;

    private readonly List<GameObject> mAbilits = [];
    private UnitData? mCurrentUnit;
    private UnitPreview? mCurrentPreview;
    private GameObject? mLeaderSkillDetail;

    /// <summary>What the present job learns at its later ranks, as far as the unit can ever get.</summary>
    public static IEnumerable<AbilityParam> AbilitiesToCome(UnitData unit)
    {
        int cap = Math.Min(Master.GetRarityParam(unit.UnitParam.raremax)?.UnitJobLvCap ?? 0, JobParam.MAX_JOB_RANK - 1);
        for (int rank = (unit.CurrentJob?.Rank ?? cap) + 1; rank <= cap; rank++)
        {
            foreach (string iname in unit.CurrentJob!.GetLearningAbilitys(rank) ?? [])
                if (!string.IsNullOrEmpty(iname) && Master.GetAbilityParam(iname) is { } ability) yield return ability;
        }
    }

    /// <summary>It shows when the page next opens.</summary>
    public void Setup(UnitData unit) => mCurrentUnit = unit;

    public void OpenLeaderSkillDetail()
    {
        if (mLeaderSkillDetail || !Prefab_LeaderSkillDetail) return;
        mLeaderSkillDetail = Objects.Copy(Prefab_LeaderSkillDetail!, Transform);
        DataSource.Bind(mLeaderSkillDetail, mCurrentUnit);
    }

    protected override void Start() => LeaderSkillDetailButton.OrNull()?.Clicked.Add(OpenLeaderSkillDetail);

    protected override void OnEnable()
    {
        if (mCurrentUnit is not { } unit) return;
        RefreshStatus(unit);
        RefreshJobInfo(unit);
        RefreshLeaderSkillInfo(unit);
        RefreshAbilitList(unit);
        if (UnitInfo) DataSource.Bind(UnitInfo!, unit);
        GameParameter.UpdateAll(GameObject);
        StartTask(RefreshAsync(unit));
    }

    protected override void OnDisable() => GameUtility.DestroyGameObject(mCurrentPreview);

    private void RefreshStatus(UnitData unit)
    {
        var status = unit.Status.param;
        var job = unit.GetJobParam(0);
        (Label?, int)[] values =
        [
            (UnitLv, 1), (UnitLvMax, Master.GetRarityParam(unit.Rarity)?.UnitLvCap ?? 0), (Status_HP, status.hp), (Status_Atk, status.atk),
            (Status_Def, status.def), (Status_Mag, status.mag), (Status_Mnd, status.mnd), (Status_Rec, status.rec), (Status_Dex, status.dex),
            (Status_Speed, status.spd), (Status_Cri, status.cri), (Status_Luck, status.luk), (Status_Renkei, unit.GetCombination()),
            (Status_Move, job?.mov ?? 0), (Status_Jump, job?.jmp ?? 0),
        ];
        foreach (var (label, value) in values) GameUtility.SetText(label, value);
    }

    private void RefreshJobInfo(UnitData unit)
    {
        foreach (var (i, slot) in new[] { JobData01, JobData02, JobData03 }.Index())
        {
            if (!slot) continue;
            var job = JobInfo ? unit.GetJobParam(i) : null;
            DataSource.Bind(slot!, job);
            slot!.SetActive(job is not null);
        }
    }

    private void RefreshLeaderSkillInfo(UnitData unit)
    {
        GameUtility.SetButtonIntaractable(LeaderSkillDetailButton, unit.LeaderSkill is not null);
        GameUtility.SetText(LeaderSkillName, unit.LeaderSkill?.Name ?? LocalizedText.Get("sys.UNIT_LEADERSKILL_NOTHAVE_MESSAGE"));
        if (LeaderSkillInfo) DataSource.Bind(LeaderSkillInfo!, unit.LeaderSkill);
    }

    private void RefreshAbilitList(UnitData unit)
    {
        if (!AbilityTemplate) return;
        GameUtility.DestroyGameObjects(mAbilits);
        mAbilits.Clear();
        foreach (var known in unit.GetAllLearnedAbilities().Where(ability => ability != unit.MapEffectAbility)) DataSource.Bind(Add(known.Param!, false), known);
        foreach (var later in AbilitiesToCome(unit)) Add(later, true);

        GameObject Add(AbilityParam ability, bool locked)
        {
            var row = Objects.Copy(AbilityTemplate!, AbilityTemplate!.Transform.Parent);
            row.Transform.Find("icon")?.Get<ImageArray>()?.ImageIndex = (int)ability.slot;
            GameUtility.SetGameObjectActive(row.Transform.Find("locked"), locked);
            DataSource.Bind(row, ability);
            row.SetActive(true);
            mAbilits.Add(row);
            return row;
        }
    }

    private IEnumerator RefreshAsync(UnitData unit)
    {
        yield return null; // what lies below has to wake first, to be found by its id
        if (GameObjectID.FindGameObject<RawImage>(BGUnitImageID) is { } picture)
        {
            GameManager.Instance.ApplyTextureAsync(picture, AssetPath.UnitImage2(unit.UnitParam, unit.CurrentJobId));
            PictureFade.In(picture, PictureFadeSeconds);
        }
        if (GameObjectID.FindGameObject(PreviewParentID) is not { } place) yield break;
        mCurrentPreview = new GameObject("Preview").Add<UnitPreview>();
        mCurrentPreview.DefaultLayer = GameUtility.LayerUI;
        mCurrentPreview.SetupUnit(unit);
        mCurrentPreview.Transform.SetParent(place.Transform, keepWorld: false);
        mCurrentPreview.PlayAction = true;
    }
}
