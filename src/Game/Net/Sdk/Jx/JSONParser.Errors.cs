using System.Text;

namespace Jx;

public static partial class JSONParser
{
    /// <summary>Where one reading stands.</summary>
    public sealed class Context
    {
        public string src = "";
        public int pos;
        public StringBuilder sb = new(100);
        public List<object?> ab = new(100);

        /// <summary>Up to twenty characters that end at the current one. Asking for it discards what <see cref="sb"/> held.</summary>
        public string history
        {
            get
            {
                int end = Math.Min(pos + 1, src.Length), begin = Math.Max(0, end - 20);
                return sb.Clear().Append(src, begin, end - begin).ToString();
            }
        }
    }

    public class JSONException(Context ctx) : Exception(ctx.history)
    {
        public Context mCtx = ctx;

        /// <summary>The snippet of text before the place where reading stopped.</summary>
        public string Snippet => base.Message;

        public override string Message => $"at position {mCtx.pos}";
    }

    public sealed class InvalidCharacterException(Context ctx) : JSONException(ctx);
    public sealed class InvalidStringException(Context ctx) : JSONException(ctx);
    public sealed class InvalidNumberException(Context ctx) : JSONException(ctx);
    public sealed class InvalidKeyException(Context ctx) : JSONException(ctx);
    public sealed class UnexpectedCharacterException(Context ctx) : JSONException(ctx);
    public sealed class UnexpectedEOFException(Context ctx) : JSONException(ctx);
    public sealed class UnsupportedTypeException(Context ctx) : JSONException(ctx);
    public sealed class UnknownException(Context ctx) : JSONException(ctx);
}
