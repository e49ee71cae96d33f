namespace VIDA;

/// <summary>Lists the jobs that profit from the map effect of the quest that is bound above it, each with its skill.</summary>
public class MapEffectQuest : Component
{
    public GameObject? GoMapEffectParent;
    public GameObject? GoMapEffectBaseItem;

    /// <summary>Names the ground.</summary>
    public Label? Title;

    /// <summary>Holds the key of what to say of a quest without a map effect.</summary>
    public Label? noEffects_Text;

    public static void Open(GameObject? template, Transform? parent, QuestParam quest)
    {
        if (CreateInstance(template, parent) is not { } window) return;
        DataSource.Bind(window, quest);
        window.SetActive(true);
        window.Get<MapEffectQuest>()?.Setup();
    }

    public static GameObject? CreateInstance(GameObject? template, Transform? parent)
    {
        if (!template) return null;
        var window = Objects.Copy(template!);
        if (parent is not null) window.Transform.SetParent(parent, keepWorld: false);
        if (template!.Transform is RectTransform from && template.Get<Canvas>() && window.Transform is RectTransform to)
        {
            to.AnchorMin = from.AnchorMin;
            to.AnchorMax = from.AnchorMax;
            to.AnchoredPosition = from.AnchoredPosition;
            to.SizeDelta = from.SizeDelta;
        }
        window.Transform.LocalScale = Vector3.One;
        return window;
    }

    public void Setup()
    {
        if (DataSource.FindDataOfClass<QuestParam>(GameObject, null) is not { } quest || GameManager.GetInstanceIfInitialized() is not { } hub) return;
        var rows = MapEffectRows.Emptied(GoMapEffectParent, GoMapEffectBaseItem);
        var effect = string.IsNullOrEmpty(quest.MapEffectId) ? null : hub.GetMapEffectParam(quest.MapEffectId);
        if (noEffects_Text)
        {
            noEffects_Text!.GameObject.SetActive(effect is null);
            if (effect is null) noEffects_Text.Text = LocalizedText.Get(noEffects_Text.Text);
        }
        if (effect is null) return;
        DataSource.Clear(GameObject);
        DataSource.Bind(GameObject, effect);
        GameUtility.SetText(Title, effect.Name);
        foreach (var skill in MapEffectRows.Known(effect.ValidSkillLists))
            foreach (var job in MapEffectParam.GetHaveJobLists(skill.iname)) rows?.Add(job, skill);
    }
}
