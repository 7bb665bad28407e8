/*
 * Wires the buttons of a developer panel in Wake and does the lasting work in Update. One button
 * stores the wanted number, another switches CreateStart, and while that is on each frame creates
 * the enemies that are missing. The weapon buttons go through Change, which reads the id and then
 * shows the new list of weapons.
 */
using System.Globalization;
using System.Numerics;

namespace Brimwold;

/// <summary>Developers fill a battle with enemies, look at it from farther away, and try weapons.</summary>
public sealed class BrimwoldsDebugPanel : Component
{
    const int Enemy = 11001;
    /// <summary>
    /// Enemies appear on a square around the origin, with x and z from -100 to 100.
    /// </summary>
    const float Far = 100;

    int _wanted;

    public ButtonCtrl ButtonDebug = null!, ButtonSetTargetEnemyCount = null!, CamSizeSetButton = null!, CreatePlayerButton = null!, LearnSkillButton = null!, RemoveSkillButton = null!;
    public List<ButtonCtrl> StepButtons = [];
    public Node Panel = null!;
    public Text TextCurrentEnemyCount = null!, TextTarEnemyCount = null!, CamSizeText = null!, LearnedSkill = null!;
    public InputField TarEnemyInput = null!, CamSizeInput = null!, LearnSkillField = null!;

    /// <summary>Enemies come until there are as many as wanted.</summary>
    [NotKept] public bool CreateStart { get; private set; }

    protected override void Wake()
    {
        ButtonDebug.onClick = () => Panel.Active = !Panel.Active;
        ButtonSetTargetEnemyCount.onClick = () => _wanted = Read(TarEnemyInput);
        CamSizeSetButton.onClick = () =>
        {
            // Without a camera, or with text that is no number above 0, the view stays as it is.
            if (Camera.Current is { } camera && float.TryParse(CamSizeInput.Value, CultureInfo.InvariantCulture, out float size) && size > 0) camera.HalfHeight = size;
        };
        CreatePlayerButton.onClick = () => CreateStart = !CreateStart;
        LearnSkillButton.onClick = () => Change(id => WeaponManager.Instance.AddWeapon(id, true, null));
        RemoveSkillButton.onClick = () => Change(WeaponManager.Instance.RemoveWeapon);
    }

    protected override void Update()
    {
        // Counted before the loop, so the text shows the number from before this frame: with 10
        // there and 25 wanted, 15 are created and 10 is shown. A wanted number below the count
        // removes nobody.
        int count = GoManager.EnemyCount;
        for (int i = count; CreateStart && i < _wanted; i++)
            EntityFactory.CreateEntity(Enemy, new Vector3(Rand.Float(-Far, Far), 0, Rand.Float(-Far, Far)), EntitySpawnKind.EnemyFollow);
        (TextTarEnemyCount.Value, TextCurrentEnemyCount.Value) = ($"{_wanted}", $"{count}");
    }

    void Change(Action<int> weapon)
    {
        weapon(Read(LearnSkillField));
        LearnedSkill.Value = WeaponManager.Instance.GetWeaponString();
    }

    /// <summary>
    /// Text that is no number gives 0, which ends the spawning when it is the wanted count.
    /// </summary>
    static int Read(InputField field) => int.TryParse(field.Value, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
