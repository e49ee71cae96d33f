/*
 * Turns a matching row into a key, its hash and a point figure; CalcHash is static, so a key can
 * be hashed without a row.
 */
using System.Security.Cryptography;
using System.Text;

namespace VIDA;

/// <summary>A key under which players look for each other.</summary>
public partial class VersusMatchingParam
{
    public string MatchKey;
    public string MatchKeyHash;
    public int MatchLinePoint;

    public const string TOWER_KEY = "tower";
    public const string FREE_KEY = "free";
    public const string FRIEND_KEY = "friend";
    public const string RANKMATCH_KEY = "rankmatch";

    public void Deserialize(JSON_VersusMatchingParam? json)
    {
        if (json == null) return;
        MatchKey = json.key;
        MatchKeyHash = CalcHash(json.key);
        MatchLinePoint = json.point;
    }

    /// <summary>
    /// Gives the MD5 of the UTF-8 bytes as 32 lower-case hex digits; a null text throws.
    /// </summary>
    public static string CalcHash(string msg) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(msg)));
}
