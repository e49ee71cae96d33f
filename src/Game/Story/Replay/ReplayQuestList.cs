namespace VIDA;

/// <summary>The quests of a chapter whose scenes can be watched again, or all films.</summary>
public class ReplayQuestList : Widget
{
    public GameObject ItemTemplate, Nothing;

    /// <summary>Called once the quest to watch stands in <see cref="GlobalVars.ReplaySelectedQuestID"/>.</summary>
    public Action? OnSelectItem { get; set; }

    public void Refresh(IEnumerable<QuestParam> quests) => Show(quests, static (card, quest) => card.Show(quest), quest =>
    {
        GlobalVars.ReplaySelectedQuestID.Set(quest.iname);
        OnSelectItem?.Invoke();
    });

    public void ShowFilms() => Show(ReplayQuestListManager.Films(), static (card, film) =>
    {
        card.Show(film.Quest);
        GameUtility.SetText(card.Name, LocalizedText.Get("scene.FILM_" + Path.GetFileName(film.Path).ToUpperInvariant()));
        GameUtility.SetText(card.About, LocalizedText.Get("sys.REPLAY_FILM_OF", film.Quest.name));
    }, static film =>
    {
        MySound.Instance.StopBGM(); // it has music of its own
        StreamingMovie.Instance.Play(film.Path, static _ => FlowNode_PlayBGM.PlayHomeBGM());
    });

    private void Show<T>(IEnumerable<T> items, Action<ChapterCard, T> fill, Action<T> chosen)
    {
        T[] all = [.. items];
        foreach (var (row, item) in ItemTemplate.Choices(all, chosen).Zip(all)) fill(row.InChildren<ChapterCard>()!, item);
        Nothing.SetActive(all.Length == 0);
    }
}
