namespace Brimwold.Server;

/// <summary>Codes that prove whose phone it is. Each is good for one login; they live as long as the process.</summary>
sealed class PhoneCodes(World world)
{
    readonly Dictionary<string, (string Text, bool IsProven)> _codes = [];
    readonly Dictionary<(string Phone, DateOnly Day), int> _sent = [];

    /// <summary>False when the free ones of the day are used up.</summary>
    public bool TrySend(string phone, out int remaining)
    {
        var today = (phone, world.Calendar.DateOf(world.Now));
        int sent = _sent.GetValueOrDefault(today), free = world.Constant("FreeCodes").TypeInt;
        remaining = Math.Max(free - sent - 1, 0);
        if (sent >= free) return false;
        _sent[today] = sent + 1;
        world.ShowCode(Make(phone, isProven: true));
        return true;
    }

    /// <summary>The player has to send this text from his phone.</summary>
    public string AskForMessage(string phone) => Make(phone, isProven: false);

    /// <summary>A text message has come; false when nobody was to send it.</summary>
    public bool Confirm(string text)
    {
        string? phone = _codes.FirstOrDefault(code => code.Value == (text, false)).Key;
        if (phone == null) return false;
        _codes[phone] = (text, true);
        return true;
    }

    public bool Take(string phone, string text) => _codes.GetValueOrDefault(phone) == (text, true) && _codes.Remove(phone);

    string Make(string phone, bool isProven)
    {
        string text = $"{world.Random.Next(10_000):D4}";
        _codes[phone] = (text, isProven);
        return text;
    }
}
