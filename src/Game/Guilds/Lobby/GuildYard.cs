/*
 * Puts up to one member on each of the yard's places, with the player first. Show picks and orders
 * the members, binds a tag to each and builds the unit figures; LateUpdate then keeps each tag
 * above its place on screen. Tags, figures and places are matched by index, so the three must keep
 * the same order.
 */
namespace VIDA;

/// <summary>Lets the members' leaders stand about in the yard, each under the name of its player.</summary>
public class GuildYard : Component
{
    private const float TagHeight = 1.3f;

    public Camera Camera;

    /// <summary>The best place first.</summary>
    public Transform[] Places = [];
    public GameObject TagTemplate;

    private readonly List<GameObject> mFigures = [];
    private List<GameObject> mTags = [];
    private string mCast = "";

    /// <summary>The player, the master, then those who were here last.</summary>
    public void Show(GuildMemberData[] members)
    {
        GuildMemberData[] shown =
        [
            .. members.OrderByDescending(static member => (member.IsSelf, member.RoleId == GuildMemberData.eRole.MASTAER, member.LastLogin)).Take(Places.Length),
        ];
        mTags = TagTemplate.Repeat(shown, static (tag, member) => member.BindTo(tag));
        // The unit ids in their order decide whether figures are rebuilt; tags are bound again
        // before this check, so names stay current even when it returns early.
        string cast = string.Join(' ', shown.Select(static member => member.Unit.UnitID));
        if (cast == mCast) return;
        mCast = cast;
        GameUtility.DestroyGameObjects(mFigures);
        mFigures.Clear();
        foreach (var (member, place) in shown.Zip(Places))
        {
            var o = new GameObject("Member");
            o.SetActive(false);
            var figure = o.Add<UnitPreview>();
            figure.DefaultLayer = GameUtility.LayerCH;
            figure.SetupUnit(member.Unit);
            o.Transform.SetParent(place, keepWorld: false);
            o.SetActive(true);
            mFigures.Add(o);
        }
    }

    protected override void LateUpdate()
    {
        foreach (var (tag, place) in mTags.Zip(Places))
        {
            // The tag's height grows with the place: a scale of 2 lifts it 2.6 units. The viewport
            // point then serves as the tag's anchor.
            var point = Camera.ToViewport(place.Position + Vector3.UnitY * TagHeight * place.LocalScale.Y);
            var rect = (RectTransform)tag.Transform;
            if (rect.AnchorMin != new Vector2(point.X, point.Y)) rect.AnchorMin = rect.AnchorMax = new(point.X, point.Y);
        }
    }
}
