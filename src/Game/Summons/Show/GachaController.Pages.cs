/*
 * Shows the results of the flows other than Rare, one tile at a time. State_InitDropThumbnail
 * fills the tiles of a page, then each result goes through State_OpenDropThumbnail, a large panel
 * if it is a unit, the turning of its tile and State_CheckThumbnail, which may put the gauge in
 * between. NextThumbnail alone moves DropCurrent on here and chooses between the next tile, the
 * wait for a new page and the end. The same tile objects in m_TempList serve every page, so a page
 * must be refilled before its first tile turns.
 */
namespace VIDA;

// Results as pages of ten small tiles that turn over by themselves. Only units and their shards hold the page up.
public partial class GachaController
{
    /// <summary>Holds a layout for each number of tiles, "item_10" for ten; its places are "item_1" and so on.</summary>
    public GameObject? OpenItem;

    public GameObject? ThumbnailTemlate;
    public Transform? ThumbnailPool;

    private readonly List<GameObject> m_TempList = [];

    /// <summary>
    /// Also the number in the layout's name. It depends on the whole summon, not on the page, so a
    /// short last page keeps the layout of a full one.
    /// </summary>
    private int ViewStoneCount => Math.Min(MAX_VIEW_STONE, drops.Length);

    /// <summary>
    /// With ten places, index 9 gives 9, index 10 gives 0 and index 13 gives 3. There must be at
    /// least one result, or this divides by zero.
    /// </summary>
    private int PlaceOnPage => DropCurrent.Index % ViewStoneCount;

    /// <summary>
    /// Call it once for a show, after drops and mFlowType are set: AddRange would add a second set
    /// of tiles. In the Rare flow the list stays empty.
    /// </summary>
    private void InitThumbnailTemplateList()
    {
        Show(ThumbnailTemlate, false);
        if (!ThumbnailTemlate) DebugUtility.LogError("サムネイルのテンプレートが指定されていません");
        else if (mFlowType != GachaFlowType.Rare) m_TempList.AddRange(Enumerable.Range(0, ViewStoneCount).Select(_ => Objects.Copy(ThumbnailTemlate!, ThumbnailPool)));
    }

    /// <summary>
    /// The end must be tested first. After ten results out of ten the index is 10 and the place is
    /// 0, which would otherwise look like the start of another page.
    /// </summary>
    private void NextThumbnail()
    {
        NextDrop();
        if (IsDropEnd) Go<State_WaitEndInput>();
        else if (PlaceOnPage == 0) Go<State_WaitForInput_NextDropSet>();
        else Go<State_OpenDropThumbnail>();
    }

    private static void SetupThumbnail(GameObject thumbnail, GachaDropData? drop)
    {
        // No result leaves the old icons in place. That happens on a short last page, where such
        // tiles stay switched off because the show ends before their turn.
        if (drop is not null && thumbnail.Get<SerializeValueBehaviour>() is { } icons) GachaDropIcons.In(icons.list).Show(drop);
    }

    private sealed class State_InitDropThumbnail : State<GachaController>
    {
        public override void Begin(GachaController self)
        {
            // Needs the layout for this count and the tiles from InitThumbnailTemplateList; no
            // next state is chosen without them.
            if (self.OpenItem.OrNull()?.Transform.Find($"item_{self.ViewStoneCount}") is not { } layout || self.m_TempList.Count == 0) return;
            foreach (var (i, thumbnail) in self.m_TempList.Index())
            {
                thumbnail.SetActive(false);
                thumbnail.Transform.SetParent(layout.Find($"item_{i + 1}"), keepWorld: false);
                // Counts on DropCurrent being the first result of the page, which holds at index 0
                // and whenever NextThumbnail has found place 0.
                SetupThumbnail(thumbnail, self.drops.ElementAtOrDefault(self.DropCurrent.Index + i));
            }
            Show(self.OpenItem, true);
            Show(layout, true);
            self.Go<State_OpenDropThumbnail>();
        }
    }

    private sealed class State_OpenDropThumbnail : State<GachaController>
    {
        public override void Begin(GachaController self)
        {
            // The panel needs no binding here, since Reflesh filled it when this result became the
            // present one.
            if (self.DropCurrent.Drop.unit is null) self.Go<State_WaitThumbnailAnimation>();
            else self.Go<State_OpenDropMaterialT>();
        }
    }

    /// <summary>A unit shows large before its tile turns.</summary>
    private sealed class State_OpenDropMaterialT : State<GachaController>
    {
        public override void Begin(GachaController self)
        {
            self.OpenPanel(self.Rarity, shard: false, item: false);
            self.Go<State_WaitDropmaterialT>();
        }
    }

    private sealed class State_WaitDropmaterialT : State_Listening
    {
        public override void Begin(GachaController self) => self.PlayUnitVoice();

        public override void Update(GachaController self)
        {
            if (self.TakeTapAtRest()) self.Go<State_DisableDropMaterialT>();
        }
    }

    /// <summary>
    /// DropCurrent stays where it is, because the tile of this unit has yet to turn.
    /// </summary>
    private sealed class State_DisableDropMaterialT : State<GachaController>
    {
        public override void Begin(GachaController self)
        {
            self.ClosePanel();
            self.Go<State_WaitThumbnailAnimation>();
        }
    }

    private sealed class State_WaitThumbnailAnimation : State<GachaController>
    {
        private GameObject Thumbnail => self.m_TempList[self.PlaceOnPage];

        /// <summary>
        /// Switching the tile on sets off its motion, and Update waits for that to stop. This isn't
        /// a listening state, so a tap doesn't hurry it.
        /// </summary>
        public override void Begin(GachaController self) => Thumbnail.SetActive(true);

        public override void Update(GachaController self)
        {
            if (!GameUtility.IsAnimatorRunning(Thumbnail)) self.Go<State_CheckThumbnail>();
        }
    }

    /// <summary>Shards for a unit that the player has show their gauge before the next tile turns.</summary>
    private sealed class State_CheckThumbnail : State<GachaController>
    {
        public override void Begin(GachaController self)
        {
            // Reflesh leaves the gauge alone for a fully awake unit, so without the same test here
            // the gauge would replay an earlier result.
            if (self.OnShardEffect && self.DropCurrent is { OwnedUnit: not null, IsFullyAwake: false }) self.Go<State_WaitGaugeAnimation>();
            else self.NextThumbnail();
        }
    }

    /// <summary>The shards are enough for a unit that the player hasn't got.</summary>
    private sealed class State_OpenDropMaterialShard : State<GachaController>
    {
        public override void Begin(GachaController self)
        {
            var unit = self.DropCurrent.PieceUnit!;
            // The present result is a pile of shards, so a unit result is made up from its iname
            // to fill the panel with the unit itself.
            GachaDropIcons.Bind(self.OpenMaterial, GachaDropData.ReadAll([new() { type = "unit", iname = unit.iname }])[0]);
            self.OpenPanel(unit.raremax, shard: false, item: false);
            self.Go<State_WaitDropmaterialShard>();
        }
    }

    private sealed class State_WaitDropmaterialShard : State_Listening
    {
        public override void Update(GachaController self)
        {
            if (self.TakeTapAtRest()) self.Go<State_DisableDropMaterialShard>();
        }
    }

    /// <summary>
    /// Unlike State_DisableDropMaterialT it moves on to the next result, as the tile has already
    /// turned.
    /// </summary>
    private sealed class State_DisableDropMaterialShard : State<GachaController>
    {
        public override void Begin(GachaController self)
        {
            self.ClosePanel();
            self.NextThumbnail();
        }
    }

    private sealed class State_WaitForInput_NextDropSet : State<GachaController>
    {
        public override void Begin(GachaController self) => self.Fire(PIN_OT_PAGE_WAITS);

        public override void Update(GachaController self)
        {
            if (!self.IsNextDropSet) return;
            // Cleared at once, or the next page would open without waiting.
            self.IsNextDropSet = false;
            self.Go<State_InitNextDropSet>();
        }
    }

    private sealed class State_InitNextDropSet : State<GachaController>
    {
        public override void Begin(GachaController self)
        {
            // DropCurrent already points at the first result of the new page; the pin fires before
            // the tiles are refilled.
            self.Fire(PIN_OT_PAGE_STARTS);
            self.Go<State_InitDropThumbnail>();
        }
    }
}
