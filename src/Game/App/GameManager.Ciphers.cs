using System.Security.Cryptography;
using System.Text;

namespace VIDA;

// Small ciphers on texts. All keys are the caller's.
public partial class GameManager
{
    private const int SaltBytes = 24;

    public static string GenerateSalt() => Convert.ToBase64String(RandomNumberGenerator.GetBytes(SaltBytes));

    public static string GenerateHash(string password, string salt) => Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(password + salt)));

    public static string Encrypt(string key, string iv, string text)
    {
        using var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(text), Encoding.UTF8.GetBytes(iv), PaddingMode.Zeros));
    }

    /// <summary>The zeros that filled the last block stay at the end of the text.</summary>
    public static string Decrypt(string key, string iv, string base64)
    {
        using var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(base64), Encoding.UTF8.GetBytes(iv), PaddingMode.None));
    }
}
