namespace VIDA;

/// <summary>The chapter that is bound, at a glance: its ground, what is found there, and what it takes to go.</summary>
public class ChapterCard : Component, IGameParameter
{
    private const int MostFinds = 4;

    public Label? Name, About, Tries;
    public RawImage? Map, Foe;
    public GameObject? FindTemplate;

    /// <summary>Shows on a tower that the player hasn't come to.</summary>
    public GameObject? Lock;
    public Label? Keys;

    private bool mShowsQuest;

    public static JSON_MapEnemyUnit[] FoesOf(QuestParam? quest) =>
        quest?.map.FirstOrDefault() is { } map && AssetManager.LoadTextData(AssetPath.LocalMap(map.mapSetName)) is { } text
            ? Jx.JSONParser.parseJSONObject<JSON_MapUnit>(text)?.enemy ?? []
            : [];

    public static Texture2D? PictureOf(QuestParam? quest) =>
        quest?.map.FirstOrDefault() is { } map ? AssetManager.Load<Texture2D>("MapPictures/" + map.mapSceneName) : null;

    /// <summary>Whoever waits in it first.</summary>
    public static Texture2D? FoeOf(QuestParam? quest) => FoesOf(quest) is [var first, ..]
        ? AssetManager.Load<Texture2D>(AssetPath.UnitSkinImage(GameManager.Instance.MasterParam.GetUnitParam(first.iname), null, null)) : null;

    /// <summary>Words about quests that no chapter holds.</summary>
    public void Show(string name, string about)
    {
        GameUtility.SetText(Name, name);
        GameUtility.SetText(About, about);
        GameUtility.SetText(Tries, "");
    }

    /// <summary>A tower, with whoever waits at its end.</summary>
    private void Show(string name, string about, string? ground, QuestParam? last)
    {
        Show(name, about);
        if (Map) Map!.Texture = AssetManager.Load<Texture2D>("MapPictures/" + ground);
        if (Foe && FoeOf(last) is { } foe) Foe!.Texture = foe;
    }

    /// <summary>The card of one quest.</summary>
    public void Show(QuestParam quest)
    {
        Show(quest.name, quest.expr, quest.map.FirstOrDefault()?.mapSceneName, quest);
        mShowsQuest = true;
    }

    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<TowerParam>(GameObject, null) is { } tower)
        {
            Show(tower.name, tower.expr, tower.bg, GameManager.Instance.FindLastTowerFloor(tower.iname)?.GetQuestParam());
            return;
        }
        if (DataSource.FindDataOfClass<QuestParam>(GameObject, null) is { IsMultiTower: true } crews)
        {
            var top = GameManager.Instance.GetMTAllFloorParam(crews.iname).LastOrDefault()?.GetQuestParam();
            GameUtility.SetGameObjectActive(Lock, !GameManager.Instance.Player.CheckUnlock(UnlockTargets.Tower));
            GameUtility.SetText(Keys, LocalizedText.Get("sys.UNLOCK_LV", GameManager.Instance.MasterParam.FindUnlockParam(UnlockTargets.Tower)?.PlayerLevel ?? 0));
            Show(crews.name, crews.expr, top?.map.FirstOrDefault()?.mapSceneName, top);
            return;
        }
        if (mShowsQuest || DataSource.FindDataOfClass<ChapterParam>(GameObject, null) is not { } chapter) return;
        var last = chapter.quests.LastOrDefault() ?? chapter.children.SelectMany(static child => child.quests).LastOrDefault();
        GameUtility.SetText(Name, chapter.name);
        GameUtility.SetText(About, chapter.expr);
        if (Map) Map!.Texture = PictureOf(last);
        var foe = Foe ? FoeOf(last) : null;
        GameUtility.SetGameObjectActive(Foe, foe is not null);
        if (foe is not null) Foe!.Texture = foe;

        chapter.CheckEnableChallange(out var limited);
        int limit = limited?.ChallengeLimitCount() ?? 0;
        GameUtility.SetText(Tries, limited is null ? "" : LocalizedText.Get("sys.CHAPTER_TRIES_LEFT", Math.Max(limit - limited.challengeCount, 0), limit));
        GameUtility.SetGameObjectActive(Lock, false);
        DataSource.Bind(GameObject, chapter.IsKeyQuest() ? chapter.keys[0] : null); // its banner shows the key
        if (FindTemplate.Copies().Count > 0 || QuestDropParam.Instance is not { } drops) return;
        FindTemplate.Repeat(chapter.quests.SelectMany(quest => drops.GetQuestDropList(quest.iname, TimeManager.ServerTime)).Distinct().Take(MostFinds));
    }
}
