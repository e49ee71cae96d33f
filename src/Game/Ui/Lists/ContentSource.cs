namespace VIDA;

/// <summary>The rows that a grid shows. Screens derive their own, and their own kind of row.</summary>
public class ContentSource
{
    private Param[]? m_Table;
    private ContentController? m_ContentController;

    public ContentController? contentController => m_ContentController;
    public ContentController? GetContentController() => m_ContentController;

    public virtual void Initialize(ContentController? controller)
    {
        m_ContentController = controller;
        for (int i = 0; i < GetCount(); i++) GetParam(i)?.Initialize(this);
    }

    public virtual void Release() => Clear();

    public virtual void Clear()
    {
        foreach (var row in m_Table ?? []) row?.Release();
        m_Table = null;
    }

    public virtual void Update()
    {
    }

    public virtual ContentNode? Instantiate(ContentNode template) => Objects.Copy(template);

    public void SetTable(Param[]? rows)
    {
        for (int i = 0; i < rows?.Length; i++)
            if (rows[i] is { } row) row.id = i;
        m_Table = rows;
    }

    public virtual Param? GetParam(int index) => index >= 0 && index < m_Table?.Length ? m_Table[index] : null;
    public virtual Param? GetParam(string text) => Array.Find(m_Table ?? [], row => row?.Equal(text) == true);
    public virtual int GetCount() => m_Table?.Length ?? 0;

    /// <summary>One row. Its hooks tell what becomes of the cell that shows it.</summary>
    public class Param
    {
        private int _idprev = int.MinValue;

        /// <summary>The place in the table.</summary>
        public int id { get; set; } = -1;

        public virtual void Initialize(ContentSource source)
        {
        }

        public virtual void Release() => _idprev = int.MinValue;

        /// <summary>A row that isn't loses its cell.</summary>
        public virtual bool IsValid() => true;

        public virtual bool IsLock() => false;

        /// <summary>Wants a fresh cell.</summary>
        public virtual bool IsReMake() => id != _idprev;

        public virtual void Update()
        {
        }

        public virtual void LateUpdate()
        {
        }

        public virtual void OnSetup(ContentNode node)
        {
        }

        public virtual void OnEnable(ContentNode node)
        {
        }

        public virtual void OnDisable(ContentNode node)
        {
        }

        /// <summary>Every frame while the cell is in sight; told where.</summary>
        public virtual void OnViewIn(ContentNode node, Vector2 position)
        {
        }

        public virtual void OnViewOut(ContentNode node, Vector2 position)
        {
        }

        public virtual void OnPageFit(ContentNode node)
        {
        }

        public virtual void OnSelectOn(ContentNode node)
        {
        }

        public virtual void OnSelectOff(ContentNode node)
        {
        }

        public virtual void OnClick(ContentNode node)
        {
        }

        public virtual bool Equal(string text) => ToString() == text;

        public void Wakeup() => _idprev = id;
    }
}
