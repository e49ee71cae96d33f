using VIDA;

namespace Exhibit;

/// <summary>Writes on the widgets that its author gave it, and passes over the others.</summary>
public class BaseExhibit : Component, IExhibit
{
    public Label? m_Text;
    public Button? m_Button;
    public Slider? m_Slider;
    public Image? m_Image;
    public RawImage? m_RawImage;
    public GameObject? m_TargetObject;
    public SpriteSheet? m_SpriteSheet;

    public virtual void Initialize()
    {
    }

    public virtual void Release()
    {
    }

    public void SetText(string text) => GameUtility.SetText(m_Text, text);

    public void SetText<T>(T value) => SetText(value?.ToString() ?? "");

    public void SetSprite(string key)
    {
        if (m_Image && m_SpriteSheet) m_Image!.Sprite = m_SpriteSheet!.GetSprite(key);
    }

    public void SetRawImage(string? path)
    {
        if (m_RawImage && !string.IsNullOrEmpty(path)) GameManager.Instance.ApplyTextureAsync(m_RawImage, path);
    }

    public void SetButtonInteractive(bool interactable) => m_Button.OrNull()?.Interactable = interactable;

    public void SetSlider(float value, float min, float max)
    {
        if (m_Slider) (m_Slider!.Min, m_Slider.Max, m_Slider.Value) = (min, max, value);
    }

    public void SetActive(bool active) => GameUtility.SetGameObjectActive(m_TargetObject, active);
}
