/*
 * Runs the cuts that lead up to each result. LoadAnimationMaterial loads the prefabs this summon
 * needs, puts hidden copies under Stage, colours them and starts the first cut; only then does
 * IsSetupedCut turn true. After that the states poll: UpdateAnimationState moves on when the
 * motion of m_CurrentCut has stopped, SkipAnimationState jumps ahead on a tap, and
 * IsStartupAnimationEnd tells when the result can be shown. PlayAnimCut5 sets up the last cut anew
 * for the result in DropCurrent, so DropCurrent must be moved on before it plays again.
 */
using System.Collections;

namespace VIDA;

// The five cuts before a result: the tile goes in, the kiln glows, it flares, the tiles come out, and one is turned over.
public partial class GachaController
{
    public string PATH_GACHA_CUT1_PREFAB = "UI/Gacha/cut1", PATH_GACHA_CUT3_PREFAB = "UI/Gacha/cut3";
    public string PATH_GACHA_CUT2_1_PREFAB = "UI/Gacha/cut2_1", PATH_GACHA_CUT2_2_PREFAB = "UI/Gacha/cut2_2", PATH_GACHA_CUT2_3_PREFAB = "UI/Gacha/cut2_3";
    public string PATH_GACHA_CUT4_1_PREFAB = "UI/Gacha/cut4_1", PATH_GACHA_CUT4_2_PREFAB = "UI/Gacha/cut4_2";
    public string PATH_GACHA_CUT5_1_PREFAB = "UI/Gacha/cut5_1", PATH_GACHA_CUT5_2_PREFAB = "UI/Gacha/cut5_2";
    public string PATH_GACHA_PICKUP_PREFAB = "UI/Gacha/pickup";
    public string PATH_GACHA_BACKGROUND = "UI/Gacha/bg_gacha", PATH_GACHA_BACKGROUND_RESULT = "UI/Gacha/bg_gacha_black";
    public string PATH_GACHA_DROP_UNITOBJ_PREFAB = "UI/Gacha/drop_stone", PATH_GACHA_DROP_ARTIFACTOBJ_PREFAB = "UI/Gacha/drop_artifact";
    public string PATH_GACHA_DROP_CCARDOBJ_PREFAB = "UI/Gacha/drop_ccard", PATH_GACHA_DROP_ITEMOBJ_PREFAB = "UI/Gacha/drop_item";
    public string PATH_GACHA_DROP_NORMALOBJ_PREFAB = "UI/Gacha/drop_stone_normal";

    /// <summary>In percent: how often a featured unit of the top rarity gets the longer cut.</summary>
    public int m_OuroborosRate = 50;

    /// <summary>Where the cuts play, behind the results.</summary>
    public Transform Stage;

    public Camera? m_CharaCamera, m_BackCamera;

    /// <summary>
    /// Copies made by LoadAnimationMaterial. m_Cut5_pu and m_Pickup stay null unless a featured
    /// result calls for them.
    /// </summary>
    private GameObject? m_Cut1, m_Cut2, m_Cut3, m_Cut4, m_Cut5, m_Cut5_pu, m_Pickup, m_BackGround, m_BackGround_Result;
    private GameObject? m_CurrentCut, m_PrevDropObject;
    /// <summary>
    /// In the order of drops, but with at most MAX_VIEW_STONE tiles, and just one in the Normal
    /// flow, so an index into drops can lie past the end. The list below has an entry for every
    /// result.
    /// </summary>
    private GameObject?[] m_DropObjects = [];
    private PickupAnimType[] m_pickup_anim_type_list = [];

    public enum PickupAnimType : byte
    {
        None = 0,
        Pickup = 1,
        PickupUseAnim = 2,
    }

    public bool IsSetupedCut { get; private set; }

    /// <summary>
    /// Past the last result the lookup gives None, the enum's zero, so this is false there.
    /// </summary>
    private bool IsUseLastPickupAnim => m_pickup_anim_type_list.ElementAtOrDefault(DropCurrent.Index) != PickupAnimType.None;

    /// <summary>
    /// The null test must come first: after Play(null) the current cut is null, and m_Cut5_pu may
    /// be null too, which would make the two equal.
    /// </summary>
    private bool IsInLastCut => m_CurrentCut && (m_CurrentCut == m_Cut5 || m_CurrentCut == m_Cut5_pu);

    /// <summary>
    /// A featured result has a second stage. Without the Active test, the moment between the end of
    /// the cut and ShowPickup would already count as the end.
    /// </summary>
    private bool IsStartupAnimationEnd => IsInLastCut && !IsPlaying(m_CurrentCut) && (!IsUseLastPickupAnim || m_Pickup!.Active && !IsPlaying(m_Pickup));

    private static bool IsPlaying(GameObject? cut) => cut && cut!.Active && GameUtility.IsAnimatorRunning(cut);

    /// <summary>
    /// Parts marked After take the second colour, the others the first, None included. A colour
    /// outside 1 to 3 leaves a part with all its objects off.
    /// </summary>
    private static void SetupParts(GameObject? cut, int before, int after)
    {
        foreach (var part in cut.OrNull()?.AllInChildren<GachaAnimationParts>(inactive: true) ?? [])
            part.Setup(part.state == GachaAnimationParts.StateType.After ? after : before);
    }

    private IEnumerator LoadAnimationMaterial()
    {
        // Next(100) gives 0 to 99, so a rate of 50 picks the longer cut for 0 to 49, a rate of 0
        // never and 100 always. The draw comes before loading because it decides which prefabs are
        // needed.
        m_pickup_anim_type_list = Array.ConvertAll(drops, drop => drop is not { Rare: GachaDropView.TopRarity, isPickup: true } ? PickupAnimType.None
            : Random.Shared.Next(100) < m_OuroborosRate ? PickupAnimType.PickupUseAnim : PickupAnimType.Pickup);
        bool featured = m_pickup_anim_type_list.Any(static type => type != PickupAnimType.None), longer = m_pickup_anim_type_list.Contains(PickupAnimType.PickupUseAnim);
        string glow = GachaResultData.excites[0] switch { 3 => PATH_GACHA_CUT2_3_PREFAB, 2 => PATH_GACHA_CUT2_2_PREFAB, _ => PATH_GACHA_CUT2_1_PREFAB };
        // The order is fixed, as the copies are picked out by place below. An empty path stands
        // for a cut that isn't needed; it is not loaded, and Make returns null for it.
        string[] cuts =
        [
            PATH_GACHA_BACKGROUND, PATH_GACHA_BACKGROUND_RESULT, PATH_GACHA_CUT1_PREFAB, glow, PATH_GACHA_CUT3_PREFAB,
            IsSingleAnimation ? PATH_GACHA_CUT4_1_PREFAB : PATH_GACHA_CUT4_2_PREFAB, PATH_GACHA_CUT5_1_PREFAB,
            longer ? PATH_GACHA_CUT5_2_PREFAB : "", featured ? PATH_GACHA_PICKUP_PREFAB : "",
        ];
        string[] tiles = mFlowType == GachaFlowType.Normal ? [PATH_GACHA_DROP_NORMALOBJ_PREFAB] : [.. drops.Take(MAX_VIEW_STONE).Select(TileOf)];
        // Distinct is needed because ToDictionary throws on a repeated key, and several unit tiles
        // share one path. Make then copies the one prefab once for each tile.
        var loads = cuts.Concat(tiles).Where(static path => path != "").Distinct().ToDictionary(static path => path, static path => AssetManager.LoadAsync<GameObject>(path));
        while (loads.Values.Any(static load => load is { isDone: false })) yield return null;
        var made = Array.ConvertAll(cuts, Make);
        m_BackGround = made[0];
        m_BackGround_Result = made[1];
        m_Cut1 = made[2];
        m_Cut2 = made[3];
        m_Cut3 = made[4];
        m_Cut4 = made[5];
        (m_Cut5, m_Cut5_pu, m_Pickup) = (made[6], made[7], made[8]);
        m_DropObjects = Array.ConvertAll(tiles, Make);
        // The first seven are needed in every summon, the last two only if the draw asked for
        // them. When one is missing, IsSetupedCut stays false and PIN_OT_SETUPED isn't fired.
        if (made[..7].Contains(null) || longer && !m_Cut5_pu || featured && !m_Pickup)
        {
            DebugUtility.LogError("召喚演出用の素材が設定されていません.");
            yield break;
        }
        SetupAnimationParts();
        PlayStartupAnimation();
        IsSetupedCut = true;
        Fire(PIN_OT_SETUPED);

        GameObject? Make(string path)
        {
            if (loads.GetValueOrDefault(path)?.asset is not GameObject template) return null;
            var copy = Objects.Copy(template, Stage);
            copy.SetActive(false);
            return copy;
        }
    }

    /// <summary>
    /// Shards given in place of a unit have unitOrigin set and come out on the unit's tile. An
    /// unlisted type gives an empty path and so no tile.
    /// </summary>
    private string TileOf(GachaDropData drop) => drop.type switch
    {
        GachaDropData.Type.Unit => PATH_GACHA_DROP_UNITOBJ_PREFAB,
        GachaDropData.Type.Item => drop.unitOrigin is null ? PATH_GACHA_DROP_ITEMOBJ_PREFAB : PATH_GACHA_DROP_UNITOBJ_PREFAB,
        GachaDropData.Type.Artifact => PATH_GACHA_DROP_ARTIFACTOBJ_PREFAB,
        GachaDropData.Type.ConceptCard => PATH_GACHA_DROP_CCARDOBJ_PREFAB,
        _ => "",
    };

    private void SetupAnimationParts()
    {
        SetupParts(m_Cut3, GachaResultData.excites[1], GachaResultData.DropMaxExcite);
        m_Cut4!.InChildren<GachaAnimationParts>(inactive: true)?.Setup(GachaResultData.DropMaxExcite);
        // Zip stops at the shorter side: the single tile of the Normal flow takes the colour of
        // the first result, and results beyond the tiles are passed over.
        foreach (var (tile, drop) in m_DropObjects.Zip(drops)) tile?.Get<GachaAnimationParts>()?.Setup(drop.FirstExcite);
        m_Cut4!.InChildren<GachaDropAnimationParts>(inactive: true)?.Setup(m_DropObjects, drops);
    }

    private void PlayStartupAnimation()
    {
        Show(m_BackGround, true);
        Play(m_Cut1);
    }

    /// <summary>
    /// With null it only hides the present cut; IsInLastCut is then false and UpdateAnimationState
    /// does nothing.
    /// </summary>
    private void Play(GameObject? cut)
    {
        Show(m_CurrentCut, false);
        m_CurrentCut = cut;
        Show(cut, true);
    }

    private void UpdateAnimationState()
    {
        if (!m_CurrentCut || IsPlaying(m_CurrentCut)) return;
        if (m_CurrentCut == m_Cut1) Play(m_Cut2);
        else if (m_CurrentCut == m_Cut2) Play(m_Cut3);
        else if (m_CurrentCut == m_Cut3) Play(m_Cut4);
        else if (m_CurrentCut == m_Cut4) PlayAnimCut5();
        else if (IsUseLastPickupAnim) ShowPickup();
    }

    /// <summary>
    /// The cut is hidden but stays in m_CurrentCut, so IsInLastCut still holds and
    /// IsStartupAnimationEnd can watch the pickup.
    /// </summary>
    private void ShowPickup()
    {
        Show(m_CurrentCut, false);
        Show(m_Pickup, true);
        ShowCameras(true);
    }

    /// <summary>
    /// Each tap skips one stage: from cuts 1 to 3 to the fourth, from there to the last, and then
    /// to the end of its motion, where a normalised time of 1 is the last frame. While the pickup
    /// plays, a tap changes nothing here.
    /// </summary>
    private void SkipAnimationState()
    {
        if (!IsInLastCut && m_CurrentCut != m_Cut4) Play(m_Cut4);
        else if (!IsInLastCut) PlayAnimCut5();
        else if (IsPlaying(m_CurrentCut) && m_CurrentCut!.Get<Animator>() is { } motion) motion.Play(motion.State().Id, time: 1);
    }

    /// <summary>
    /// The index must lie within drops, since the pickup list is read without a range check.
    /// </summary>
    private void PlayAnimCut5()
    {
        var (index, drop) = DropCurrent;
        var cut = m_pickup_anim_type_list[index] == PickupAnimType.PickupUseAnim ? m_Cut5_pu! : m_Cut5!;
        // The tile of the previous result goes back under Stage and is hidden before the field is
        // overwritten; after that nothing here would know which tile to take back.
        m_PrevDropObject.OrNull()?.Transform.SetParent(Stage, keepWorld: false);
        Show(m_PrevDropObject, false);
        // Without a second excite the lookup gives 0, which is no colour, so the After parts stay
        // dark.
        SetupParts(cut, drop.FirstExcite, drop.excites.ElementAtOrDefault(1));
        m_PrevDropObject = m_DropObjects.ElementAtOrDefault(index);
        cut.InChildren<GachaDropAnimationParts>(inactive: true)?.Setup(m_PrevDropObject);
        RefreshPickupParts(drop.unit ?? drop.unitOrigin);
        Play(cut);
    }

    private void RefreshPickupParts(UnitParam? unit)
    {
        if (m_Pickup.OrNull()?.Get<GachaPickupParts>() is { } parts)
            GameManager.Instance.ApplyTextureAsync(parts.Image, unit is null ? "" : AssetPath.UnitImage(unit, unit.GetJobId(0)));
    }

    private void EndStartupAnimation()
    {
        Play(null);
        Show(m_Pickup, false);
        ShowBackGround(result: true);
    }

    private void SetNextDropAnimation()
    {
        PlayAnimCut5();
        ShowBackGround(result: false);
    }

    /// <summary>
    /// The two backgrounds exclude each other, and the cameras go with the one for results.
    /// ShowPickup turns the cameras on earlier, while the plain background is still up.
    /// </summary>
    private void ShowBackGround(bool result)
    {
        ShowCameras(result);
        Show(m_BackGround, !result);
        Show(m_BackGround_Result, result);
    }

    private void ShowCameras(bool on)
    {
        Show(m_CharaCamera, on);
        Show(m_BackCamera, on);
    }
}
