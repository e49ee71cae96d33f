/*
 * Finds the picture for an emotion; Normal stands in where that emotion has no picture or the
 * value is unknown, so callers get null only if Normal is missing too.
 */
namespace VIDA;

/// <summary>The faces that somebody makes in dialogs.</summary>
public class PortraitSet : DataAsset
{
    public Texture? Normal;
    public Texture? Smile;
    public Texture? Sad;
    public Texture? Angry;

    public enum EmotionTypes
    {
        Normal = 0,
        Smile = 1,
        Sad = 2,
        Angry = 3,
    }

    public Texture? GetEmotionImage(EmotionTypes type) => type switch
    {
        EmotionTypes.Smile => Smile.OrNull() ?? Normal,
        EmotionTypes.Sad => Sad.OrNull() ?? Normal,
        EmotionTypes.Angry => Angry.OrNull() ?? Normal,
        _ => Normal,
    };
}
