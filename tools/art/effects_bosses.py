"""What comes out of bosses who cannot lift an arm for a shot: it shows where the shot leaves, and that it left."""
from effects_battle import *

FLOUR = M('#FFF8EA', '#BBA7D6', '#FFFFFF'); SUDS = M('#E9FBFF', '#86AEE6', '#FFFFFF'); STEAM = M('#F0F3FF', '#9AA4DE', '#FFFFFF')
MUZZLE = 62                                 # shots fly that much above the ground over which they are

def thrown(n, r0, r1, q, seed, up=0, sink=0):
    """places of what flies out of the middle: q 0..1 = its way"""
    R = rnd(seed)
    for k in range(n):
        x, y = pol(2*math.pi*(k+R.uniform(-.3, .3))/n+seed, lerp(r0, r1, out(q, 2.2))*R.uniform(.8, 1.15))
        yield x, y*.8-up*out(q)+sink*q*q, R.uniform(.75, 1.2)

def gone(i, n, balls, m, c=(0, 0)):
    """a cloud that breaks up over its last three frames"""
    return cloud(balls, m) if i < n-3 else wisps(balls, (.5, .28, .12)[i-n+3], m, LINE*(1, .85, .65)[i-n+3], c)

@fx('FlourPuff', 8, .05, 330, 330, 'a sack of flour is slapped', pivot=(165, 210), note='pivot = the feet')
def flour_puff(i, t):
    k = (.5, .86, 1, 1.08, 1.14, 1.2, 1.26, 1.32)[i]; q = (.7, 1.1, 1.2, 1.16, 1.08, 1, .92, .84)[i]
    B = [(x*k, (y*k-30)-14*t, r*q) for x, y, r in spread(8, 84, 36, 4, ry=.62)]
    return gone(i, 8, B[1:] if i > 3 else B, FLOUR, (0, -30)) + ''.join(fill(ell(x, y-40, 7*s*(1-.7*t)+LINE/2), INK)+fill(ell(x, y-40, 7*s*(1-.7*t)), FLOUR.b) for x, y, s in thrown(9, 40, 150, t, 2, 30, 60))

@fx('FoamPuff', 8, .05, 320, 270, 'a splash of foam and soap bubbles', pivot=(160, 200), note='pivot = the feet')
def foam_puff(i, t):
    k = (.6, .92, 1.05, 1.12, 1.16, 1.2, 1.24, 1.28)[i]; q = (.7, 1.05, 1.1, 1, .9, .8, .7, .6)[i]
    o = gone(i, 8, [(x*k, y*k-14, r*q) for x, y, r in spread(9, 92, 26, 6, ry=.42)][1:], SUDS, (0, -14))
    for j, (x, y, s) in enumerate(thrown(8, 46, 128, t, 5, 74)):       # they rise, and burst one after the other
        r = (13+5*(j % 3))*s*min(1, .5+2*t)
        if t > .58+.05*j: o += ''.join(spike(a*math.pi/3, r*.7, r*1.25, 4, SUDS.h) for a in range(6)) if t < .72+.05*j else ''
        else: o += at(x, y-20, ring(r+2.4, 5, INK) + fill(ell(0, 0, r-1), '#B9EBFF', .45) + ring(r-.5, 3, SUDS.h) + fill(ell(-r*.35, -r*.35, r*.24, r*.17), '#FFFFFF'))
    return o

def quaver(c, k=1, r=0):
    """a note, or two that hold hands"""
    d, h = 'M-9,10V-16L13,-21V5', ell(-15,11,7.5,6)+ell(7,6,7.5,6)
    ink = f'<path d="{d}" fill="none" stroke="{INK}" stroke-width="13" stroke-linejoin="round" stroke-linecap="round"/><path d="{h}" fill="{INK}" stroke="{INK}" stroke-width="8"/>'
    return at(0, 0, ink + f'<path d="{d}" fill="none" stroke="{c}" stroke-width="5.5" stroke-linejoin="round"/><path d="M-9,-13L13,-18" stroke="{c}" stroke-width="9"/>' + fill(h, c), k, r)

@fx('NotePuff', 8, .05, 250, 266, 'three notes jump out', pivot=(125, 141+MUZZLE), note='pivot = the ground below the muzzle')
def note_puff(i, t):
    o = at(0, -MUZZLE, ring(26+70*out(t), 12*(1-t), '#8CF0E0')) if t < .7 else ''
    for j, (a, far, c) in enumerate(((-2.5, 86, '#7FF0C0'), (-1.5, 104, '#8CDCFF'), (-.55, 88, '#C9A6FF'))):
        q = cl(t*1.25-.08*j); x, y = pol(a, lerp(14, far, out(q, 2.2))); k = 1.5*min(1, .45+2.4*q)*(1-seg(t, .72, 1))
        if k > .1: o += at(x, y-MUZZLE, quaver(c, k, 16*math.sin(9*q+j)))
    return o

@fx('SteamPuff', 7, .05, 290, 210, 'steam is let off to both sides', pivot=(145, 105+MUZZLE), note='pivot = the ground below the muzzle')
def steam_puff(i, t):
    k = out((i+2)/8, 2.4); q = (.85, 1.02, 1.1, 1.14, 1.1, 1.05, 1)[i]; o = ''
    for s in (-1, 1):
        B = [(s*x*k, y*k-MUZZLE-26*t, r*q*k**.5) for x, y, r in ((34, 2, 15), (58, -6, 21), (88, 4, 23), (78, -24, 18), (108, -12, 16))]
        o += gone(i, 7, B, STEAM, (s*70*k, -MUZZLE-10))
    return o

@fx('SparkPuff', 6, .04, 230, 230, 'candles spit sparks', pivot=(115, 118+MUZZLE), note='pivot = the ground below the muzzle')
def spark_puff(i, t):
    cols = ('#5A46D8', '#6FD8FF', '#E2FBFF'); o = burst(9, (46, 66, 0, 0, 0, 0)[i], .42, .2*i, .22, cols, 3) if i < 2 else crown(9, 74+7*i, 40, 14+17*i, cols, .2, .22, 3)
    for x, y, s in thrown(8, 30, 96, t, 3, 0, 26): o += twinkle(x, y, 15*s*(1-t*.75)+4, '#3A2C9A') + twinkle(x, y, 15*s*(1-t*.75), '#D8F8FF')
    return at(0, -MUZZLE, o)
