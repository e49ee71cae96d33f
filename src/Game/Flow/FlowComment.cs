/*
 * Holds notes as plain serializable data: place, text, colours and font size. Nothing here draws
 * them or takes part in running a graph.
 */
namespace VIDA;

/// <summary>Notes that a graph view draws beside the nodes.</summary>
public class FlowComment : Component
{
    public List<Comment> Comments = [];

    [Serializable]
    public class Comment
    {
        public Vector2 Position;
        public string Text = "";
        public Color Color;
        public Color Background;
        public int FontSize;

        /// <summary>
        /// Leaves FontSize at 0 and the colours at their defaults, unlike the other constructor, so
        /// the creator must fill them in.
        /// </summary>
        public Comment()
        {
        }

        public Comment(float x, float y, string text)
        {
            Position = new(x, y);
            Text = text;
            FontSize = 20;
            Background = Color.Grey;
            Color = Color.Black;
        }
    }
}
