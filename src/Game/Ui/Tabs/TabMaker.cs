namespace VIDA;

/// <summary>Builds a row of tabs for a list of keys.</summary>
public class TabMaker : Component
{
    public SerializeValueBehaviour? m_TabNode;

    /// <summary>For the first and the last tab.</summary>
    public Sprite? m_CornerSpriteOff, m_CornerSpriteOn;
    public Sprite? m_SpriteOff, m_SpriteOn;
    public Element[] m_Elements = [];

    private readonly List<Info> m_InfoList = [];

    public void Create(string[] keys, Action<GameObject, SerializeValueList>? callback = null)
    {
        if (m_TabNode.OrNull() is not { } template)
        {
            DebugUtility.LogError("Failed TabNode Null > " + GameObject.Name);
            return;
        }
        Destroy();
        for (int i = 0; i < keys.Length; i++)
        {
            if (GetElement(keys[i]) is not { } element)
            {
                DebugUtility.LogError("Tab素材見つかりません > " + (keys[i] ?? "null"));
                continue;
            }
            var tab = Objects.Copy(template);
            var values = tab.list;
            bool last = i == keys.Length - 1, corner = i == 0 || last;
            Dress(values.GetUIImage("off"), corner ? m_CornerSpriteOff.OrNull() ?? m_SpriteOff : m_SpriteOff, last);
            Dress(values.GetUIImage("on"), corner ? m_CornerSpriteOn.OrNull() ?? m_SpriteOn : m_SpriteOn, last);
            if (values.GetUIImage("icon") is { } icon)
            {
                icon.Sprite = element.icon;
                icon.GameObject.SetActive(element.icon.Exists());
            }
            if (values.GetUILabel("text") is { } label)
            {
                label.Text = element.text.Contains("sys.", StringComparison.Ordinal) ? LocalizedText.Get(element.text) : element.text;
                label.GameObject.SetActive(element.text.Length > 0);
            }
            values.SetObject("element", element);
            callback?.Invoke(tab.GameObject, values);
            tab.GameObject.Name = element.key;
            tab.Transform.SetParent(Transform, keepWorld: false);
            tab.GameObject.SetActive(true);
            m_InfoList.Add(new Info(tab.GameObject, values, element));
        }
    }

    public void Destroy()
    {
        foreach (var info in m_InfoList) Objects.Destroy(info.node);
        m_InfoList.Clear();
    }

    public Element? GetElement(string? key) => Array.Find(m_Elements, element => element.key == key);
    public Info[] GetInfos() => [.. m_InfoList];
    public Info? GetInfo(string key) => m_InfoList.Find(info => info.element.key == key);
    public Info? GetOnIfno() => m_InfoList.Find(static info => info.isOn);

    public void SetOn(string key, bool on)
    {
        if (GetInfo(key)?.tgl is { } toggle) toggle.IsOn = on;
    }

    public void SetOn(Enum key, bool on) => SetOn(key.ToString(), on);

    protected override void OnDestroy() => Destroy();

    private static void Dress(Image? image, Sprite? sprite, bool mirrored)
    {
        if (image is null) return;
        image.Sprite = sprite;
        if (mirrored) image.Transform.LocalScale *= new Vector3(-1, 1, 1);
    }

    /// <summary>What a tab looks like.</summary>
    [Serializable]
    public class Element
    {
        public string key = "";
        public Sprite? icon;
        public string text = "";
        public int value;
    }

    /// <summary>A tab that was made.</summary>
    public sealed class Info(GameObject node, SerializeValueList values, Element element)
    {
        public GameObject node { get; } = node;
        public SerializeValueList values { get; } = values;
        public Element element { get; } = element;
        public Toggle? tgl { get; } = node.Get<Toggle>();
        public ButtonEvent? ev { get; } = node.Get<ButtonEvent>();

        public bool interactable
        {
            get => tgl.OrNull()?.Interactable ?? false;
            set
            {
                if (tgl) tgl!.Interactable = value;
            }
        }

        public bool isOn
        {
            get => tgl.OrNull()?.IsOn ?? false;
            set
            {
                if (tgl) tgl!.IsOn = value;
            }
        }

        public void SetColor(Color color)
        {
            foreach (string name in (string[])["off", "on", "icon"])
                if (values.GetUIImage(name) is { } image) image.Color = color;
            if (values.GetUILabel("text") is { } label) label.Color = color;
        }
    }
}
