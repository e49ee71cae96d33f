/*
 * Shows what m_Camera3D films in m_PreviewImage, by way of a RenderTexture that they share. Awake
 * turns both off, and Setup, which Start, Init and Refresh run as a task, turns them on once the
 * unit's object is there. Setup gives up when it has no unit, so a unit that SetUnitController
 * brings after that needs a call of Refresh to be seen.
 */
using System.Collections;

namespace VIDA;

/// <summary>Films a unit with a camera of its own and shows the film in a picture on the screen.</summary>
public class UnitPreviewForRT : Component
{
    public RawImage? m_PreviewImage;
    public Camera? m_Camera3D;
    public UnitPreview? m_UnitController;

    private RenderTexture? m_UnitRenderTexture;
    private GameTask? setup;

    public void SetUnitController(UnitPreview? unit)
    {
        // A missing unit is only logged, and the former one stays.
        if (unit) m_UnitController = unit;
        else DebugUtility.Log("HomeUnitControllerが指定されていません.");
    }

    public void Init() => Refresh();

    public void Refresh()
    {
        // An earlier Setup may still be waiting for its unit, so it is stopped before the next one
        // starts.
        setup?.Stop();
        setup = StartTask(Setup());
    }

    protected override void Awake()
    {
        if (m_Camera3D) m_Camera3D!.Enabled = false;
        if (m_PreviewImage) m_PreviewImage!.GameObject.SetActive(false);
    }

    protected override void Start() => Refresh();

    protected override void OnDestroy() => Objects.Destroy(m_UnitRenderTexture);

    private IEnumerator Setup()
    {
        if (!m_Camera3D || !m_PreviewImage)
        {
            DebugUtility.Log("=== RenderTexture描画に必要なカメラ、描画先イメージの指定がありません. ===");
            yield break;
        }
        while (m_UnitController && m_UnitController!.UnitObject is null) yield return null;
        if (!m_UnitController) yield break;
        // Made on the first run that gets here and kept for later ones, so it has the size that
        // the picture had then, with fractions cut off.
        if (!m_UnitRenderTexture)
        {
            var area = ((RectTransform)m_PreviewImage!.Transform).Rect;
            m_UnitRenderTexture = new RenderTexture((int)area.Width, (int)area.Height, 16);
            m_Camera3D!.Target = m_UnitRenderTexture;
            m_PreviewImage.Texture = m_UnitRenderTexture;
        }
        m_PreviewImage!.GameObject.SetActive(true);
        m_Camera3D!.Enabled = true;
    }
}
